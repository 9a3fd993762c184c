/*
 * Checks event lists, both with calls stored in template files and with handlers added in code.
 * Stored calls are tied to methods by name and checked when the template loads; raising the list
 * then runs them on the instance's components. Ringer holds the lists and Taker writes down what
 * reaches it, so a test can compare what was called, with which value and in which order.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class EventListTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_stored_call_passes_what_its_method_takes()
    {
        // Written before the bell, whose stored call to Thing refers to it.
        test.Write("Gift.template", """{ "name": "Gift" }""");
        var bell = test.Template("""
            { "name": "Bell", "Taker": {}, "Ringer": {
              "onRing": [
                { "call": "Nothing" }, { "call": "Flag", "with": true }, { "call": "Whole", "with": 3 }, { "call": "Part", "with": 1.5 }, { "call": "Text", "with": "x" },
                { "call": "Place", "with": [1, 2, 3] }, { "call": "Kind", "with": "Water" }, { "call": "Thing", "with": "Gift" }, { "call": "Object", "with": "#Child" },
                { "on": "#Child", "call": "SetActive", "with": false } ],
              "onCount": [ { "call": "Whole" }, { "call": "Part" }, { "call": "Whole", "with": 9 }, { "call": "Either" } ] },
              "children": [ { "name": "Child" } ] }
            """).Instantiate();
        var (ringer, taker) = (bell.Get<Ringer>()!, bell.Get<Taker>()!);
        ringer.OnRing.Raise();
        // SetActive, the tenth call, leaves no entry here: its "on" sends it to the child, which
        // the next line checks.
        Assert.Equal(["nothing", "flag True", "whole 3", "part 1.5", "text x", "place 2", "kind Water", "thing Gift", "object Child"], taker.Taken);
        Assert.False(bell.Find("Child")!.Active);
        taker.Taken.Clear();
        ringer.OnCount.Raise(4);
        // The raised 4 goes to calls without a value of their own, as a float for Part, while a
        // stored "with" of 9 wins over it. Either has two overloads, and the one that takes the
        // number is chosen.
        Assert.Equal(["whole 4", "part 4", "whole 9", "either 4"], taker.Taken);
        Assert.Empty(test.Errors);
    }

    /// <summary>
    /// Each case pairs a broken call with a part of the advice the message must hold: the expected
    /// type, or the nearest name, such as Child for Chidl.
    /// </summary>
    [Theory]
    [InlineData(""" "call": "Whole", "with": "x" """, "whole number")]
    [InlineData(""" "call": "Thing", "with": "Nowhere" """, "Template")]
    [InlineData(""" "call": "Nothing", "with": 1 """, "takes nothing")]
    [InlineData(""" "on": "#Chidl", "call": "Nothing" """, "Child")]
    public void A_wrong_call_is_reported(string call, string remedy)
    {
        test.Write("Wrong.template", $$"""{ "Taker": {}, "Ringer": { "onRing": [ { {{call}} } ] }, "children": [ { "name": "Child" } ] }""");
        // Loading is enough; the mistake shows without an instance and without raising the list.
        test.App.Assets.Load<Template>("Wrong");
        Assert.Contains(remedy, Assert.Single(test.Problems).Message);
    }

    [Fact]
    public void Handlers_run_in_order_over_a_snapshot_and_not_for_the_dead()
    {
        var calls = new List<string>();
        var list = new EventList<int>();
        var owner = new SceneObject("Owner").Add<Taker>();
        // Kept in a variable because Remove needs the same delegate that was added.
        Action<int> second = _ => calls.Add("second");
        list.Add(_ =>
        {
            calls.Add("first");
            list.Remove(second);
            list.Add(_ => calls.Add("new"));
            owner.SceneObject.DestroyNow();
        });
        list.Add(_ => throw new InvalidOperationException("as asked"));
        list.Add(second);
        list.Add(owner.Whole);
        // The lambda doesn't show whom it belongs to, so its owner is passed along. For
        // owner.Whole the delegate's target tells it.
        list.Add(_ => calls.Add("hidden"), owner);
        list.Raise(1);
        // The first handler removes "second", adds "new" and destroys the owner. The round under
        // way still calls "second" and not yet "new", skips both handlers of the dead owner, and
        // goes on past the one that throws.
        Assert.Equal(["first", "second"], calls);
        list.Raise(1);
        Assert.Equal(["first", "second", "first", "new"], calls);
        Assert.Empty(owner.Taken);
        list.Clear();
        list.Raise(1);
        Assert.Equal(4, calls.Count);
    }

    public sealed class Ringer : Component
    {
        public EventList OnRing { get; set; } = new();

        public EventList<int> OnCount { get; set; } = new();
    }

    public enum Kind
    {
        Fire,
        Water,
    }

    /// <summary>
    /// Most of its methods are private: stored calls find them as well.
    /// </summary>
    public sealed class Taker : Component
    {
        public List<string> Taken { get; } = [];

        public void Whole(int value) => Taken.Add("whole " + value);

        void Nothing() => Taken.Add("nothing");

        void Flag(bool value) => Taken.Add("flag " + value);

        void Part(float value) => Taken.Add("part " + value);

        void Text(string value) => Taken.Add("text " + value);

        void Place(System.Numerics.Vector3 value) => Taken.Add("place " + value.Y);

        void Kind(Kind value) => Taken.Add("kind " + value);

        void Thing(Template value) => Taken.Add("thing " + value.Name);

        void Object(SceneObject value) => Taken.Add("object " + value.Name);

        /// <summary>
        /// Would show up as "neither" if a raised value were dropped in favour of the overload
        /// without parameters.
        /// </summary>
        void Either() => Taken.Add("neither");

        void Either(int value) => Taken.Add("either " + value);
    }
}
