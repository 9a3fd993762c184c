/*
 * Checks which object a path finds and which components a search returns, in trees with repeated
 * names and inactive objects. The scene is walked in tree order, parents before children, and the
 * first active match counts. Changes of name or state must show in the next search.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class SearchTests : IDisposable
{
    readonly TestApp test = new();
    /// <summary>
    /// Initialisers run in the order written, so the app is there before the first object is made.
    /// </summary>
    readonly SceneObject level = new("Level");

    public void Dispose() => test.Dispose();

    [Fact]
    public void Of_several_hits_of_a_path_the_first_active_one_counts()
    {
        var empty = new SceneObject("Room", level);
        var room = new SceneObject("Room", level);
        var closed = new SceneObject("Door", room) { Active = false };
        var door = new SceneObject("Door", room);
        var last = new SceneObject("Door", new SceneObject("Room"));
        (string Path, SceneObject? Found)[] cases =
        [
            ("Room", empty), ("Room/Door", door), ("Level/Room/Door", door), ("/Level/Room/Door", door), ("/Room/Door", last), ("/Level", level),
            ("/Door", null), ("Door/Room", null), ("Level/Door", null), ("Nothing", null), ("", null), ("/", null), ("Room/", null),
        ];
        // A path may begin at any depth unless a leading slash ties it to the roots, and it may
        // not skip a level. "Room/Door" passes over the first Room, which has no Door, and then
        // the inactive Door in the second.
        foreach (var (path, found) in cases)
            Assert.True(ReferenceEquals(found, test.App.Scene.Find(path)), path);
        closed.Active = true;
        Assert.Same(closed, test.App.Scene.Find("Room/Door"));
        room.Name = "Hall";
        // The Room left under Level has no Door, so the search goes on to the second root.
        Assert.Same(last, test.App.Scene.Find("Room/Door"));
        Assert.Same(closed, test.App.Scene.Find("Hall/Door"));
    }

    [Fact]
    public void Component_searches_see_inactive_objects_only_when_asked()
    {
        var a = new SceneObject("A", level).Add<Probe>();
        var off = new SceneObject("Off", level) { Active = false };
        var b = off.Add<EarlyProbe>();
        var c = new SceneObject("C").Add<Probe>();
        Assert.Equal([a, c], test.App.Scene.FindAll<Probe>());
        // An EarlyProbe is found as a Probe too, so searches take in derived types.
        Assert.Equal([a, b, c], test.App.Scene.FindAll<Probe>(inactiveToo: true));
        Assert.Equal([a], level.GetAllInChildren<Component>());
        Assert.Equal([a, b], level.GetAllInChildren<Component>(inactiveToo: true));
        Assert.Null(test.App.Scene.FindFirst<EarlyProbe>());
        Assert.Same(b, test.App.Scene.FindFirst<EarlyProbe>(inactiveToo: true));
        // The search upwards starts at the object itself and finds the component although that
        // object is inactive.
        Assert.Same(b, off.GetInParents<Probe>());
        level.Tag = "Map";
        Assert.Equal(("Map", 5, -1), (a.SceneObject.Parent!.Tag, Layers.Find("Character"), Layers.Find("Nowhere")));

        // A copy: the walk may change the scene.
        foreach (var probe in test.App.Scene.FindAll<Probe>(inactiveToo: true))
            probe.SceneObject.DestroyNow();
        Assert.Empty(test.App.Scene.FindAll<Probe>(inactiveToo: true));
    }
}
