/*
 * Checks when a trigger volume tells of colliders that enter, stay and leave, including those
 * switched off, destroyed or moved in between. The constructor puts one volume around the origin;
 * Person places a collider with a body, and RunFrames lets the calls happen. Zone records each
 * call as text, and Take hands the list over and empties it, so each check sees only what came
 * since the last. An action put into When runs inside the matching enter call.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class TriggerTests : IDisposable
{
    static readonly Vector3 Outside = new(50, 0, 0);

    readonly TestApp test = new();
    readonly Zone zone;

    public TriggerTests()
    {
        var volume = new SceneObject("Zone");
        // Reaches 5 from the origin on each side, so Outside at x = 50 is far beyond it.
        volume.Add<BoxCollider>().Size = new Vector3(10);
        volume.Get<BoxCollider>()!.IsTrigger = true;
        zone = volume.Add<Zone>();
    }

    public void Dispose()
    {
        Assert.Empty(test.Errors);
        test.Dispose();
    }

    [Fact]
    public void Each_collider_of_a_body_enters_stays_and_leaves_with_one_call()
    {
        var man = Person(Vector3.Zero);
        new SceneObject("Arm", man).Add<SphereCollider>();
        test.App.RunFrames(1);
        Assert.Equal(["enter Man", "enter Arm"], zone.Take());
        test.App.RunFrames(2);
        // Two frames give one stay for each collider in each frame. The frame of entering brought
        // no stay of its own.
        Assert.Equal(["stay Man", "stay Arm", "stay Man", "stay Arm"], zone.Take());
        man.Position = Outside;
        test.App.RunFrames(3);
        Assert.Equal(["exit Arm", "exit Man"], zone.Take().Order());
    }

    [Fact]
    public void Switching_removing_and_destroying_count_as_coming_and_going()
    {
        var man = Person(Vector3.Zero);
        (string What, Action Go, Action? Come)[] ways =
        [
            ("disabled", () => man.Get<Collider>()!.Enabled = false, () => man.Get<Collider>()!.Enabled = true),
            ("switched off", () => man.Active = false, () => man.Active = true),
            ("teleported", () => man.Position = Outside, () => man.Position = Vector3.Zero),
            ("undetected", () => man.Get<Body>()!.Detection = false, () => man.Get<Body>()!.Detection = true),
            ("collider removed", () => man.Get<Collider>()!.Destroy(), () => man.Add<SphereCollider>()),
            ("body removed", () => man.Get<Body>()!.Destroy(), () => man.Add<Body>()),
            ("destroyed", () => man.DestroyNow(), null),
        ];
        foreach (var (what, go, come) in ways)
        {
            test.App.RunFrames(1);
            Assert.True(zone.Take() is ["enter Man"], "before " + what);
            go();
            // The second frame shows that the exit is not repeated and that nobody enters again.
            test.App.RunFrames(2);
            Assert.True(zone.Take() is ["exit Man"], what);
            // When the body itself is removed there is none left to find at the exit, so only that
            // case is excused.
            Assert.True(zone.KnewOwner || what == "body removed", what);
            come?.Invoke();
        }
    }

    [Fact]
    public void Whoever_is_taken_out_of_the_scene_leaves_while_it_is_known_who_it_is()
    {
        var man = Person(Vector3.Zero);
        test.App.RunFrames(1);
        man.Add<Leaver>();
        test.App.RunFrames(3);
        // The leaver takes its object out during a step, and the exit must still find the body,
        // which the next line checks.
        Assert.Equal(["enter Man", "stay Man", "exit Man"], zone.Take());
        Assert.True(zone.KnewOwner);
    }

    [Fact]
    public void A_collider_swap_leaves_nobody_behind()
    {
        var man = Person(Vector3.Zero);
        test.App.RunFrames(1);
        zone.Take();
        man.Get<Collider>()!.Destroy();
        man.Add<BoxCollider>();
        test.App.RunFrames(1);
        // The new collider counts as a newcomer although its owner stayed the same, so both calls
        // are due; their order is left open.
        Assert.Equal(["enter Man", "exit Man"], zone.Take().Order());
    }

    [Fact]
    public void Level_geometry_and_other_volumes_never_enter()
    {
        new SceneObject("Wall").Add<BoxCollider>();
        new SceneObject("Other").Add<SphereCollider>().IsTrigger = true;
        var item = new SceneObject("Item");
        item.Add<SphereCollider>();
        item.Add<Body>();
        test.App.RunFrames(2);
        Assert.Equal(["enter Item", "stay Item"], zone.Take());
    }

    [Fact]
    public void Nothing_is_told_while_paused_and_everything_afterwards()
    {
        var man = Person(Vector3.Zero);
        test.App.RunFrames(1);
        zone.Take();
        Time.Scale = 0;
        var other = Person(Vector3.One);
        man.DestroyNow();
        test.App.RunFrames(3);
        Assert.Empty(zone.Take());
        Time.Scale = 1;
        test.App.RunFrames(1);
        // One call for the man who came and one for the man who went during the pause. Both bear
        // the same name, so only the number is checked.
        Assert.Equal(2, zone.Take().Count);
        Assert.NotNull(other);
    }

    [Fact]
    public void A_volume_switched_off_is_told_who_left_and_a_destroyed_one_is_not()
    {
        Person(Vector3.Zero);
        test.App.RunFrames(1);
        zone.Take();
        zone.SceneObject.Active = false;
        test.App.RunFrames(1);
        // The volume hears of its own switching off first and of who left after that. When it is
        // destroyed, further below, only the former remains.
        Assert.Equal(["disable", "exit Man"], zone.Take());
        zone.SceneObject.Active = true;
        test.App.RunFrames(1);
        Assert.Equal(["enter Man"], zone.Take());
        zone.SceneObject.DestroyNow();
        test.App.RunFrames(1);
        Assert.Equal(["disable"], zone.Take());
    }

    [Fact]
    public void Calls_may_destroy_whoever_comes_and_the_volume_itself()
    {
        var (first, second) = (Person(Vector3.Zero), Person(Vector3.One));
        second.Name = "Second";
        // Both stand in the volume in the same frame. The second is destroyed while the first is
        // being announced, so neither an enter nor an exit may be told of it.
        zone.When["enter Man"] = () => second.DestroyNow();
        test.App.RunFrames(2);
        Assert.Equal(["enter Man", "stay Man"], zone.Take());
        Person(Vector3.Zero).Name = "Third";
        zone.When["enter Third"] = () => zone.SceneObject.DestroyNow();
        first.Position = Outside;
        test.App.RunFrames(3);
        // Whether the first man's exit comes before the volume destroys itself is left open, so it
        // is filtered out.
        Assert.Equal(["disable", "enter Third"], zone.Take().Where(x => x != "exit Man").Order());
    }

    [Fact]
    public void Round_and_turned_shapes_enter_where_they_touch_not_where_their_boxes_do()
    {
        zone.SceneObject.Rotation = Rotations.Yaw(45);
        // Turned by 45 degrees, the box has its corners on the axes at about 7.07, and its bounds
        // reach as far in X and Z. The point (6, 0, 6) is within those bounds but 8.5 from the
        // centre on a diagonal where the box ends at 5.
        var man = Person(new Vector3(6, 0, 6));
        test.App.RunFrames(1);
        Assert.Empty(zone.Take());
        // Within the corner at 7.07, but outside a box that had not been turned, which would end
        // at 5.
        man.Position = new Vector3(6.5f, 0, 0);
        test.App.RunFrames(1);
        Assert.Equal(["enter Man"], zone.Take());
    }

    static SceneObject Person(Vector3 at)
    {
        var man = new SceneObject("Man") { Position = at };
        man.Add<CapsuleCollider>();
        man.Add<Body>();
        return man;
    }

    sealed class Leaver : Component
    {
        protected override void OnStep() => SceneObject.DetachAndDestroy();
    }

    sealed class Zone : Component
    {
        readonly List<string> calls = [];

        /// <summary>
        /// Tells of the latest exit only, as each one overwrites it.
        /// </summary>
        public bool KnewOwner { get; private set; }

        public Dictionary<string, Action> When { get; } = [];

        public List<string> Take()
        {
            var taken = calls.ToList();
            calls.Clear();
            return taken;
        }

        protected override void OnTriggerEnter(Collider other)
        {
            calls.Add("enter " + other.SceneObject.Name);
            // The call is recorded before its action runs, so the list is right even if the action
            // destroys the volume. Removing the entry makes it run once.
            if (When.Remove(calls[^1], out var act))
                act();
        }

        protected override void OnTriggerStay(Collider other) => calls.Add("stay " + other.SceneObject.Name);

        protected override void OnTriggerExit(Collider other)
        {
            calls.Add("exit " + other.SceneObject.Name);
            // True only if the collider and its object's body can still be found during the call
            // and neither compares equal to null.
            KnewOwner = other != null && other.SceneObject.Get<Body>() is { } body && body != null;
        }

        protected override void OnDisable() => calls.Add("disable");
    }
}
