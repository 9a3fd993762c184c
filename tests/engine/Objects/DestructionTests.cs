/*
 * Destroys objects, components and assets directly, with a delay and from within each other's
 * steps, and checks who is gone, who survives and how often steps ran. Meddler is the tool for
 * this: a test hangs actions on its disable and destroy steps and reads its counters afterwards.
 * DestroyNow acts within the call, whereas Destroy waits for the end of the frame or for its
 * delay.
 */
using Xunit;
using static Zelk.Engine.Absence;

namespace Zelk.Engine.Tests;

/// <summary>Objects that go, and what others may do to them meanwhile.</summary>
public sealed class DestructionTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose()
    {
        // The engine logs a failing step instead of throwing it to the test, so a step that broke
        // would otherwise go unnoticed.
        Assert.Empty(test.Errors);
        test.Dispose();
    }

    [Fact]
    public void A_destroyed_object_component_or_asset_is_absent_for_all_who_kept_it()
    {
        var thing = new SceneObject("Thing");
        var part = thing.Add<Meddler>();
        var asset = new Rendering();
        var list = new List<object?> { thing, part, asset };
        // The list holds plain object references, on which == would compare identity and not
        // notice destruction; Alive has to look at the object itself.
        Assert.All(list, x => Assert.True(Alive(x)));
        thing.DestroyNow();
        asset.Destroy();
        Assert.All(list, x => Assert.False(Alive(x)));
        Assert.True(thing == null && part == null && asset == null);
    }

    [Fact]
    public void Any_step_may_ask_for_any_destruction_again()
    {
        var parent = new SceneObject("Parent");
        var (a, b, c) = (Child("A"), Child("B"), Child("C"));
        // The same action hangs on both steps, so it comes again while the destruction it asked
        // for is under way.
        a.Disabled = a.Destroyed = () =>
        {
            a.SceneObject.DestroyNow();
            b.Destroy();
            c.SceneObject.DetachAndDestroy();
            parent.DestroyNow();
            parent.Destroy();
            parent.DestroyChildren();
        };
        c.Disabled = parent.DestroyChildren;
        parent.DestroyChildren();
        Assert.Empty(parent.Children);
        parent.DestroyNow();
        test.App.RunFrames(2);
        // The fields of a destroyed component can still be read, and Ends shows that its destroy
        // step ran once despite the repeated requests.
        foreach (var one in (Meddler[])[a, b, c])
            Assert.True(one == null && one!.Ends == 1, one!.ToString());
        Assert.Empty(test.App.Scene.Roots);

        Meddler Child(string name) => new SceneObject(name, parent).Add<Meddler>();
    }

    [Fact]
    public void What_a_disable_step_switches_on_again_stays_on()
    {
        var parent = new SceneObject("Parent");
        var first = new SceneObject("A", parent).Add<Meddler>();
        var second = new SceneObject("B", parent).Add<Meddler>();
        // Runs inside the assignment below, while the subtree is being switched off.
        first.Disabled = () => parent.Active = true;
        parent.Active = false;
        test.App.RunFrames(1);
        Assert.True(parent.ActiveInHierarchy);
        Assert.Equal((1, 1), (first.Steps, second.Steps));
    }

    [Fact]
    public void Whoever_leaves_in_time_survives_and_nobody_joins_the_dead()
    {
        var level = new SceneObject("Level");
        var guard = new SceneObject("Guard", level).Add<Meddler>();
        var hero = new SceneObject("Hero", level).Add<Meddler>();
        // The guard comes before the hero among the children, so its disable step gets the hero
        // out before the destruction reaches him.
        guard.Disabled = () => hero.SceneObject.Parent = null;
        level.DestroyNow();
        test.App.RunFrames(1);
        Assert.Equal(1, hero.Steps);

        hero.SceneObject.SetParent(level);
        var late = new SceneObject("Late", level);
        var template = test.Template("""{ "name": "Later" }""");
        // A destroyed parent is passed over and the newcomers become roots. The expected list is
        // built before Roots is read, so the instance is already there.
        Assert.Equal([hero.SceneObject, late, template.Instantiate(level)], test.App.Scene.Roots);
    }

    [Fact]
    public void Delays_count_in_game_time_and_the_frames_end_comes_also_while_paused()
    {
        var (soon, later) = (new SceneObject("Soon"), new SceneObject("Later"));
        later.Destroy(0.5f);
        Time.Scale = 0;
        soon.Destroy();
        // Destroy without a delay leaves the object in place and findable until the frame ends.
        Assert.Same(soon, test.App.Scene.Find("Soon"));
        test.App.RunFrames(60);
        Assert.True(soon == null && later != null);
        Time.Scale = 1;
        // Paused frames did not count towards the delay, so the half second has to pass here.
        test.App.RunFrames(31);
        Assert.True(later == null);
    }

    public sealed class Meddler : Component
    {
        public Action? Disabled { get; set; }

        public Action? Destroyed { get; set; }

        public int Ends { get; private set; }

        public int Steps { get; private set; }

        protected override void OnStep() => Steps++;

        protected override void OnDisable() => Disabled?.Invoke();

        protected override void OnDestroy()
        {
            // Counted before the action runs, since that may ask for destruction again.
            Ends++;
            Destroyed?.Invoke();
        }
    }

    sealed class Rendering : EngineObject
    {
        public void Destroy() => MarkDestroyed();
    }
}
