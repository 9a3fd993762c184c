/*
 * Checks helpers that work on the scene tree, on folders and on curves: components that switch
 * others along with themselves, searches by name and by component, copying and deleting of
 * directories, easing functions and smoothed lines. Each test builds its objects or files within
 * its own TestApp, which also collects the problems found in templates. Dispose ends that app, so
 * nothing is handed on to the next test.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.Utils;

namespace Zelk.Tests;

public sealed class SceneToolTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Enablers_switch_others_with_themselves()
    {
        test.Write("Window.template", """
            {
              "name": "Window",
              "ObjectsDisablerEnabler": { "activateWithSelf": true, "objects": ["#Lamp"], "enableEvent": [ { "on": "#Told", "call": "SetActive", "with": false } ] },
              "ComponentsDisablerEnabler": { "disableWithSelf": true, "components": ["#Told"] },
              "children": [ { "name": "Lamp", "active": false }, { "name": "Told", "Label": {} } ]
            }
            """);
        var window = test.App.Assets.Load<Template>("Window")!.Instantiate();
        Assert.Empty(test.Problems);
        var (lamp, told) = (window.Children[0], window.Children[1]);
        // Told is off as an object, because the event called SetActive on it, while its label is
        // on as a component. The two states are kept apart.
        Assert.Equal((true, false, true), (lamp.Active, told.Active, told.Get<Label>()!.Enabled));
        window.SetActive(false);
        // activateWithSelf works in one direction only, so Lamp stays on when the window goes off.
        // disableWithSelf does switch the label off.
        Assert.Equal((true, false), (lamp.Active, told.Get<Label>()!.Enabled));
    }

    [Fact]
    public void Objects_are_found_by_name_wherever_they_are()
    {
        var level = new SceneObject("Level");
        var hidden = new SceneObject("Cellar", level);
        hidden.SetActive(false);
        var root = new SceneObject("Player");
        var inner = new SceneObject("Player", level);
        // Two objects have this name, and the one at the root is the answer. Being inactive does
        // not hide an object from the search, as the cellar shows.
        Assert.Same(root, GameUtils.FindHierarchicalObject("Player"));
        Assert.Same(hidden, GameUtils.FindHierarchicalObject("Cellar"));
        Assert.Null(GameUtils.FindHierarchicalObject("Roof"));
        inner.Add<Terrain>();
        root.Add<Terrain>();
        // The names given are left out of the search, not searched. The inner object lies in
        // Level, so just the terrain at the root remains, and without names both are found.
        Assert.Equal([root.Get<Terrain>()!], GameUtils.FindAllComponentsInObjects<Terrain>(["Level"]));
        Assert.Equal(2, GameUtils.FindAllComponentsInObjects<Terrain>([]).Count);
    }

    [Fact]
    public void Folders_are_copied_into_and_removed_with_links_but_not_what_they_show()
    {
        var (from, to, kept) = (Path.Combine(test.Folder, "from"), Path.Combine(test.Folder, "to"), Path.Combine(test.Folder, "kept"));
        test.Write("from/deep/one.txt", "1");
        test.Write("kept/two.txt", "2");
        // A read-only file must hinder neither the copying nor the later deletion of the copy.
        new FileInfo(Path.Combine(from, "deep/one.txt")).IsReadOnly = true;
        FileUtils.CopyDirectory(from, to);
        Directory.CreateSymbolicLink(Path.Combine(to, "link"), kept);
        Assert.Equal("1", File.ReadAllText(Path.Combine(to, "deep/one.txt")));
        // The link has to be removed itself and not followed, or kept/two.txt, which can be
        // reached through it, would be gone too.
        FileUtils.DeleteDirectoryRecursive(to);
        Assert.Equal((false, true), (Directory.Exists(to), File.Exists(Path.Combine(kept, "two.txt"))));
    }

    [Fact]
    public void Curves_begin_and_end_where_they_should()
    {
        // At 0 the value has to be exact, at 1 the rounding allows for float error.
        foreach (var ease in (Func<float, float>[])[Easing.InSqr, Easing.InCubic, Easing.InOutQuad, Easing.InOutQuint, Easing.InOutSine])
            Assert.Equal((0, 1), (ease(0), MathF.Round(ease(1), 5)));
        // Two points and a second argument of 2 give four points at even distances: 0, 1, 2, 3. No
        // points give an empty line and no failure.
        var line = Curver.MakeSmoothCurve([Vector3.Zero, new Vector3(3, 0, 0)], 2);
        Assert.Equal([0, 1, 2, 3], line.Select(x => MathF.Round(x.X, 4)));
        Assert.Empty(Curver.MakeSmoothCurve([], 2));
    }
}
