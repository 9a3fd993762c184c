/*
 * Checks ray, sweep and overlap queries, the calls a trigger volume makes, and two bodies held by
 * a joint. Solid builds an object with one collider, and the tests then change it and either query
 * at once or run frames first. Query results land in the shared hits buffer, from which Names
 * reads as many entries as the query returned. Watcher sits on a volume and records who enters and
 * leaves; its list grows until a test clears it, so later expectations can include earlier calls.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class PhysicsTests : IDisposable
{
    readonly TestApp test = new();
    readonly RayHit[] hits = new RayHit[64];

    public void Dispose() => test.Dispose();

    [Fact]
    public void Queries_follow_in_the_same_call_also_while_paused()
    {
        // With time stopped and no frame run, a query can only be right if it takes up the changes
        // itself.
        Time.Scale = 0;
        var wall = Solid<BoxCollider>("Wall", new(0, 0, 5));
        var forward = new Ray(Vector3.Zero, Vector3.UnitZ);
        Assert.True(Physics.Ray(forward, out var hit));
        // The box keeps its size of 1, so its near face is at 5 - 0.5. Scaled by 4 it reaches 2
        // towards the ray, which gives 3 below.
        Assert.Equal(4.5f, hit.Distance, 3);
        Assert.Same(wall.SceneObject, hit.SceneObject);
        wall.SceneObject.LocalScale = new(4);
        Assert.True(Physics.Ray(forward, out hit));
        Assert.Equal(3, hit.Distance, 3);
        wall.SceneObject.Position = new(0, 9, 5);
        Assert.False(Physics.Ray(forward, out _));
        wall.SceneObject.Position = new(0, 0, 5);
        // The box is back in the ray's way, so only its being inactive can explain the miss.
        wall.SceneObject.Active = false;
        Assert.False(Physics.Ray(forward, out _));
    }

    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(1.1f, false)]
    public void Shapes_turn_and_scale_with_their_object(float height, bool hit)
    {
        var capsule = Solid<CapsuleCollider>("C", new(0, 0, 3));
        (capsule.Radius, capsule.Height, capsule.Axis) = (0.25f, 2, CapsuleAxis.X);
        capsule.ShapeChanged();
        // The capsule lies along X and is turned upright, so it reaches 1 up from its centre: a
        // ray at 0.6 hits and one at 1.1 passes over. Left lying it would reach only 0.25, and the
        // first case would miss.
        capsule.SceneObject.Euler = new(0, 0, 90);
        capsule.SceneObject.LocalScale = new(1, 4, 1);
        capsule.SceneObject.LocalScale = Vector3.One;
        Assert.Equal(hit, Physics.Ray(new(new(0, height, 0), Vector3.UnitZ), out _));
    }

    [Fact]
    public void All_hits_pass_masks_and_volumes_and_a_sweep_tells_what_it_starts_in()
    {
        Solid<BoxCollider>("A", new(0, 0, 2));
        Solid<SphereCollider>("B", new(0, 0, 4)).SceneObject.Layer = Layers.Unhittable;
        Solid<SphereCollider>("Zone", new(0, 0, 6)).IsTrigger = true;
        Solid<SphereCollider>("D", new(0.3f, 0, 8));
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);
        Assert.Equal(["A", "D"], Names(Physics.RayAll(ray, hits)));
        // The mask -5 has each bit set but the one worth 4. B is missing here and found with -1,
        // so that bit stands for its layer; Zone appears because triggers are asked for.
        Assert.Equal(["A", "D", "Zone"], Names(Physics.RayAll(ray, hits, triggers: true, mask: -5)));
        Assert.Equal(["A", "B", "D"], Names(Physics.RayAll(ray, hits, mask: -1)));
        // The ball of radius 1 starts 0.7 above the top of A, so it already touches it, and A must
        // still be reported. D is passed at a distance of about 1.24 from its centre, less than
        // the 1.5 of both radii.
        Assert.Equal(["A", "D"], Names(Physics.Sweep(new(new(0, 1.2f, 2), Vector3.UnitZ), 1, hits, 10)));
        var found = new Collider[4];
        // The back of A at z = 2.5 is 0.4 away and within reach; the front of B at 3.5 is 0.6 away
        // and is not.
        Assert.Equal(1, Physics.Overlap(new(0, 0, 2.9f), 0.5f, found));
    }

    [Fact]
    public void A_volume_tells_of_each_collider_of_a_body_once_on_entering_and_leaving()
    {
        var zone = Solid<BoxCollider>("Zone", Vector3.Zero, trigger: true).SceneObject.Add<Watcher>();
        var person = new SceneObject("Person") { Position = new(9, 0, 0) };
        person.Add<Body>();
        person.Add<SphereCollider>();
        // The hand has no body of its own and moves with the person, yet it is told of separately,
        // by its own name.
        new SceneObject("Hand", person).Add<SphereCollider>();
        Solid<BoxCollider>("Wall", Vector3.Zero);
        test.App.RunFrames(2);
        Assert.Empty(zone.Calls);
        person.Position = Vector3.Zero;
        test.App.RunFrames(2);
        // Sorted, because the order of the two calls is left open. The wall fills the same place
        // but has no body, so it causes no call.
        Assert.Equal(["+Hand", "+Person"], zone.Calls.Order(StringComparer.Ordinal));
        zone.Calls.Clear();
        person.Find("Hand")!.Active = false;
        test.App.RunFrames(1);
        Assert.Equal(["-Hand"], zone.Calls);
        // Turning detection off makes the remaining collider leave. The hand is inactive by now
        // and must not be told of a second time.
        person.Get<Body>()!.Detection = false;
        test.App.RunFrames(1);
        Assert.Equal(["-Hand", "-Person"], zone.Calls);
        person.Get<Body>()!.Detection = true;
        test.App.RunFrames(1);
        person.DestroyNow();
        test.App.RunFrames(1);
        // It leaves while the zone can still find out who it was.
        Assert.Equal(["-Hand", "-Person", "+Person", "-Person"], zone.Calls);
    }

    [Fact]
    public void A_volume_switched_off_is_left_by_all_and_a_destroyed_one_says_nothing()
    {
        var zone = Solid<BoxCollider>("Zone", Vector3.Zero, trigger: true).SceneObject.Add<Watcher>();
        var person = Solid<SphereCollider>("P", Vector3.Zero).SceneObject;
        person.Add<Body>();
        test.App.RunFrames(1);
        zone.SceneObject.Active = false;
        // No frame runs between switching off and this check, so the leaving must be told within
        // the assignment itself.
        Assert.Equal(["+P", "-P"], zone.Calls);
        zone.SceneObject.Active = true;
        test.App.RunFrames(1);
        zone.SceneObject.DestroyNow();
        Assert.Equal(["+P", "-P", "+P"], zone.Calls);
    }

    [Fact]
    public void Limbs_held_by_a_joint_fall_onto_the_ground_and_come_to_rest_together()
    {
        var ground = Solid<BoxCollider>("Ground", new(0, -0.5f, 0));
        ground.Size = new(20, 1, 20);
        ground.ShapeChanged();
        var trunk = Limb("Trunk", new(0, 3, 0));
        var arm = Limb("Arm", new(0, 4, 0));
        // The arm's lower end and the trunk's upper end meet at y = 3.5, so the limbs start with
        // the joint closed.
        var joint = arm.SceneObject.Add<Joint>();
        (joint.ConnectedBody, joint.Anchor, joint.Axis) = (trunk, new(0, -0.5f, 0), Vector3.UnitY);
        test.App.RunFrames(300);
        // A trunk lying flat has its centre at the radius, 0.2, and one standing upright at 0.5;
        // the range admits both.
        Assert.InRange(trunk.Position.Y, 0.1f, 0.6f);
        Assert.InRange(Vector3.Distance(trunk.SceneObject.ToWorld(new(0, 0.5f, 0)), arm.SceneObject.ToWorld(new(0, -0.5f, 0))), 0, 0.15f);
        trunk.Kinematic = arm.Kinematic = true;
        var rest = trunk.Position;
        test.App.RunFrames(10);
        Assert.Equal(rest, trunk.Position);

        Body Limb(string name, Vector3 at)
        {
            var capsule = Solid<CapsuleCollider>(name, at);
            (capsule.Radius, capsule.Height) = (0.2f, 1);
            capsule.ShapeChanged();
            var body = capsule.SceneObject.Add<Body>();
            body.Kinematic = false;
            return body;
        }
    }

    /// <summary>
    /// The object stays inactive until the collider is configured, so that it enters the scene
    /// already as a trigger or as a solid.
    /// </summary>
    static T Solid<T>(string name, Vector3 at, bool trigger = false) where T : Collider, new()
    {
        var made = new SceneObject(name) { Position = at, Active = false };
        var collider = made.Add<T>();
        collider.IsTrigger = trigger;
        made.Active = true;
        return collider;
    }

    /// <summary>
    /// Sorted by name, so the tests don't depend on the order of the hits. Entries past count may
    /// be left from an earlier query and are not read.
    /// </summary>
    string[] Names(int count) => [.. hits.Take(count).Select(x => x.SceneObject.Name).Order(StringComparer.Ordinal)];

    public sealed class Watcher : Component
    {
        public List<string> Calls { get; } = [];

        protected override void OnTriggerEnter(Collider other) => Calls.Add("+" + other.Name);

        /// <summary>
        /// A collider that compares equal to null is recorded as "-gone", so an exit told too late
        /// shows up as a wrong name in the expected list.
        /// </summary>
        protected override void OnTriggerExit(Collider other) => Calls.Add(other == null ? "-gone" : "-" + other.Name);
    }
}
