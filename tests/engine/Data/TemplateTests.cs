/*
 * Checks what becomes of a template file: instances with links and calls of their own, or a report
 * that helps its writer. The error cases load one broken text each and expect a single problem
 * that names the place and the way out. Further tests follow an asset through release, clean-up
 * and copying, and try paths that lead out of the content folder.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class TemplateTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Links_lead_into_the_new_instance_and_event_lists_call_its_methods()
    {
        // The window uses this button as Inner and overrides only the probe's number, 1 by 2. The
        // Clicker and its stored call stay as written here.
        test.Write("Button.template", """{ "name": "Button", "Clicker": { "onClick": [ { "call": "Take", "with": 3 } ] }, "Probe": { "number": 1 } }""");
        var template = test.Template("""
            // Comments are welcome.
            { "name": "Window", "Probe": { "link": "#Inner" }, "children": [
              { "name": "Inner", "template": "Button", "Probe": { "number": 2 } },
              { "name": "Other", "Clicker": { "onPick": [ { "on": "#Inner", "call": "Probe.TakeText" } ] } } ] }
            """);
        Assert.Empty(test.Problems);
        var (a, b) = (template.Instantiate(), template.Instantiate());
        var inner = a.Find("Inner")!;
        Assert.Same(inner, a.Get<Probe>()!.Link);
        Assert.Equal(2, inner.Get<Probe>()!.Number);
        inner.Get<Clicker>()!.OnClick.Raise();
        // "Take" names no component and is found on the button's own object, while
        // "Probe.TakeText" below names the component and "on" the object.
        Assert.Equal("int 3", inner.Get<Probe>()!.LastArgument);
        a.Find("Other")!.Get<Clicker>()!.OnPick.Raise("knife");
        Assert.Equal("text knife", inner.Get<Probe>()!.LastArgument);
        // Both calls went to the first instance; the second has heard nothing.
        Assert.Null(b.Find("Inner")!.Get<Probe>()!.LastArgument);
    }

    /// <summary>
    /// Each case gives a text, the place to be named and the remedy. The texts with \n have real
    /// line breaks so that the line can be checked: the wrong number stands in the third line,
    /// hence Test.template(3).
    /// </summary>
    [Theory]
    [InlineData("""{ "Probe": { "numbr": 1 } }""", "field 'numbr'", "Number")]
    [InlineData("{\n \"Probe\": {\n \"number\": \"x\" } }", "Test.template(3)", "whole number")]
    [InlineData("""{ "Prob": {} }""", "no component", "Probe")]
    [InlineData("""{ "name": "A", "Probe": { "link": "#B" } }""", "field 'link'", "nearest are A")]
    [InlineData("""{ "Clicker": { "onClick": [ { "call": "Tke" } ] }, "Probe": {} }""", "'Tke'", "Take")]
    [InlineData("{ \"name\": \n 'A' }", "Test.template(2)", "not JSON")]
    [InlineData("""{ "Picky": { "size": -1 } }""", "field 'Size'", "sizes are above 0")]
    [InlineData("""{ "Probe": { "number": 1 }, "Probe": { "number": 2 } }""", "field 'Probe'", "twice")]
    [InlineData("""{ "Picky": { "area": 1 } }""", "field 'area'", "public setter")]
    public void A_wrong_file_is_reported_with_place_and_remedy(string text, string place, string remedy)
    {
        test.Write("Test.template", text);
        test.App.Assets.Load<Template>("Test");
        var problem = Assert.Single(test.Problems).ToString();
        Assert.Contains(place, problem);
        Assert.Contains(remedy, problem);
    }

    [Fact]
    public void Assets_keep_their_identity_until_nobody_refers_to_them()
    {
        test.Write("Folder/A.asset", """{ "type": "Sample", "amount": 2.5, "tags": ["x"], "inner": { "deep": 7 } }""");
        var sample = test.App.Assets.Load<Sample>("Folder/A")!;
        Assert.Same(sample, test.App.Assets.Load<DataAsset>("Folder/A"));
        Assert.Same(sample, test.App.Assets.Load<Sample>("Folder//A"));
        test.App.Assets.Release(sample);
        test.App.Assets.DropUnused();
        // The variable still refers to the sample, so neither Release nor DropUnused may lead to a
        // second object for the same path.
        Assert.Same(sample, test.App.Assets.Load<Sample>("Folder/A"));
        var copy = (Sample)sample.Copy("B");
        copy.Inner.Deep = 1;
        copy.Tags.Add("y");
        // The copy's changes to Inner and Tags don't show in the sample, so nested objects and
        // lists are copied along.
        Assert.Equal((7, 1, "B", 2.5f), (sample.Inner.Deep, sample.Tags.Count, copy.Name, copy.Amount));
        Assert.Same(sample, Assert.Single(test.App.Assets.LoadAll<Sample>("Folder")));
    }

    /// <summary>
    /// Such paths give null like any missing asset, and don't throw. The third begins inside the
    /// folder and climbs out only on the way.
    /// </summary>
    [Theory]
    [InlineData("../secret")]
    [InlineData("/etc/passwd")]
    [InlineData("Folder/../../secret")]
    public void Paths_out_of_the_content_folder_are_missing_assets(string path) =>
        Assert.Null(test.App.Assets.Load<TextAsset>(path));

    public sealed class Clicker : Component
    {
        public EventList OnClick { get; set; } = new();

        public EventList<string> OnPick { get; set; } = new();
    }

    public sealed class Picky : Component
    {
        float size = 1;

        public float Size
        {
            get => size;
            set => size = value > 0 ? value : throw new ArgumentException("sizes are above 0");
        }

        public float Area => size * size;
    }

    public sealed class Sample : DataAsset
    {
        public float Amount { get; set; }

        public List<string> Tags { get; set; } = [];

        public Part Inner { get; set; } = new();

        public sealed class Part
        {
            public int Deep { get; set; }
        }
    }
}
