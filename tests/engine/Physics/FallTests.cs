/*
 * Drops jointed dolls and single balls onto level ground and checks where they come to rest, how
 * fast they move meanwhile and how far a joint lets them turn. Each test builds its scene with
 * MakeGround, Doll or Ball, releases the bodies from Kinematic, advances the app with RunFrames
 * and then reads positions and speeds. The ground's surface lies at y = 0 for each kind, and the
 * height limits rely on that. Gravity and ignored layers are set on Physics itself rather than on
 * an object of the scene. Dispose also fails a test whose app has collected errors.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class FallTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose()
    {
        Assert.Empty(test.Errors);
        test.Dispose();
    }

    [Theory]
    [InlineData("mesh")]
    [InlineData("box")]
    [InlineData("heights")]
    public void A_ragdoll_falls_rests_on_the_level_and_freezes(string ground)
    {
        MakeGround(ground);
        var doll = new Doll(new Vector3(0, 4, 0));
        doll.Hips.Push(new Vector3(30, 5, 0));
        test.App.RunFrames(60 * 10);
        foreach (var body in doll.Bodies)
        {
            // The four bodies start between y = 2.9 and y = 5, so 1.6 shows that each has come
            // down, while -0.2 leaves room for sinking slightly into the surface at 0.
            Assert.InRange(body.Position.Y, -0.2f, 1.6f);
            Assert.InRange(body.Velocity.Length(), 0, 0.05f);
        }
        // The limbs still hang together.
        Assert.InRange(Vector3.Distance(doll.Head.Position, doll.Hips.Position), 0.5f, 1.4f);
        // The point (0, -0.9, 0) in the thigh's space is where the shin was attached, so this
        // distance is how far the joint has been pulled open.
        Assert.InRange(Vector3.Distance(doll.Shin.SceneObject.Position, doll.Thigh.SceneObject.ToWorld(new Vector3(0, -0.9f, 0))), 0, 0.1f);

        foreach (var body in doll.Bodies)
            body.Kinematic = true;
        // With each body kinematic again the world must count none as falling, and the frames
        // below may not shift the head at all, since the comparison has no tolerance.
        Assert.Equal(0, test.App.Get<PhysicsWorld>().Falling);
        var place = doll.Head.Position;
        test.App.RunFrames(30);
        Assert.Equal(place, doll.Head.Position);
    }

    /// <summary>Their slopes lead past whoever lies behind them, and must not throw that one about.</summary>
    [Fact]
    public void Bodies_lie_still_among_stones()
    {
        MakeGround("mesh");
        // A pyramid with a base 0.8 wide and its tip at 0.6. The first four triangles are the
        // sides and the last two the base, wound so that the cross product of their edges points
        // outwards.
        var stone = new Mesh
        {
            Positions = [new(-0.4f, 0, -0.4f), new(-0.4f, 0, 0.4f), new(0.4f, 0, 0.4f), new(0.4f, 0, -0.4f), new(0, 0.6f, 0)],
            Submeshes = [[0, 1, 4, 1, 2, 4, 2, 3, 4, 3, 0, 4, 0, 2, 1, 0, 3, 2]],
        };
        // 25 stones share the one mesh. At a spacing of 1.1 they leave gaps of 0.3 between their
        // bases, and they sit 0.02 deep so that no base lies in the plane of the ground.
        for (var x = -2; x <= 2; x++)
            for (var z = -2; z <= 2; z++)
                new SceneObject("Stone") { Position = new Vector3(x * 1.1f, -0.02f, z * 1.1f) }.Add<MeshCollider>().Mesh = stone;
        var doll = new Doll(new Vector3(0.3f, 2, 0.2f));
        test.App.RunFrames(120);
        // The first 120 frames are for falling and are not judged. From here on the speed is
        // sampled after each single frame, because a short jolt would be missed by looking only at
        // the end.
        var (fastest, before) = (0f, doll.Hips.Position);
        for (var i = 0; i < 240; i++)
        {
            test.App.RunFrames(1);
            fastest = MathF.Max(fastest, doll.Bodies.Max(x => x.Velocity.Length()));
        }
        Assert.InRange(fastest, 0, 2);
        Assert.InRange(Vector3.Distance(before, doll.Hips.Position), 0, 0.5f);
    }

    /// <summary>Whoever is shot beside a wall has an arm in it.</summary>
    [Theory]
    [InlineData(0.0f)]
    [InlineData(0.15f)]
    public void Nobody_is_thrown_out_of_a_wall_in_which_a_limb_begins(float away)
    {
        MakeGround("mesh");
        // The wall is 1 wide, so its near face is at x = 0.05 + away, which is 0.05 or 0.2. The
        // hips reach to x = 0.35 and the thigh to 0.42, so both begin inside it in either case.
        new SceneObject("Wall") { Position = new Vector3(0.55f + away, 1.5f, 0) }.Add<BoxCollider>().Size = new Vector3(1, 3, 8);
        var doll = new Doll(new Vector3(0, 2.1f, 0));
        doll.Hips.Push(new Vector3(-10, 0, 20));
        test.App.RunFrames(600);
        Assert.InRange(MathF.Abs(doll.Hips.Position.X), 0, 1.4f);
        Assert.All(doll.Bodies, x => Assert.InRange(x.Position.Y, -0.2f, 1.6f));
    }

    [Fact]
    public void Who_leaves_all_numbers_behind_falls_once_more_and_holds_up_nobody()
    {
        MakeGround("mesh");
        var (lost, other) = (new Doll(new Vector3(0, 2, 0)), new Doll(new Vector3(6, 2, 0)));
        test.App.RunFrames(20);
        // The NaN is planted in mid-fall, in one limb of one doll. A position that became NaN
        // would fail the range check below, as NaN sorts beneath each number, and the second doll
        // shows whether the trouble spreads.
        lost.Shin.Velocity = new Vector3(float.NaN, 0, 0);
        test.App.RunFrames(60 * 8);
        foreach (var body in lost.Bodies.Concat(other.Bodies))
            Assert.InRange(body.Position.Y, -0.2f, 1.6f);
        Assert.InRange(new Vector2(lost.Hips.Position.X, lost.Hips.Position.Z).Length(), 0, 2);
    }

    [Fact]
    public void Joints_keep_the_limits_of_the_pose_they_were_made_in()
    {
        var holder = Ball("Holder", new Vector3(0, 10, 0), null);
        var limb = Ball("Limb", new Vector3(0, 9, 0), holder.SceneObject);
        var joint = limb.SceneObject.Add<Joint>();
        joint.ConnectedBody = holder;
        // One unit above the limb's centre at y = 9 is y = 10, the centre of the holder, so the
        // limb turns about that point.
        joint.Anchor = new Vector3(0, 1, 0);
        (joint.Axis, joint.SwingAxis) = (Vector3.UnitY, Vector3.UnitX);
        (joint.LowTwist, joint.HighTwist, joint.Swing1, joint.Swing2) = (-10, 60, 30, 5);
        holder.Kinematic = limb.Kinematic = false;
        Physics.Gravity = Vector3.Zero;
        try
        {
            (Vector3 Spin, Vector3 Watched, float Most)[] turns =
            [
                (new Vector3(0, 8, 0), Vector3.UnitY, 60), (new Vector3(0, -8, 0), Vector3.UnitY, 10),
                (new Vector3(8, 0, 0), Vector3.UnitX, 30), (new Vector3(0, 0, 8), Vector3.UnitZ, 5),
            ];
            foreach (var (spin, axis, most) in turns)
            {
                limb.SceneObject.Place(new Vector3(0, 9, 0), Quaternion.Identity);
                holder.SceneObject.Place(new Vector3(0, 10, 0), Quaternion.Identity);
                // The limb is a child of the holder and is carried along when the holder is
                // placed, so it has to be put in its own place again afterwards.
                limb.SceneObject.Place(new Vector3(0, 9, 0), Quaternion.Identity);
                // The great mass keeps the joint's reaction from turning the holder, against which
                // the limb's angle is measured. The inertia is reset after the mass is written, as
                // it depends on it.
                holder.Mass = 100000;
                holder.ResetInertia();
                (holder.Velocity, holder.Spin, limb.Velocity) = (default, default, default);
                var reached = 0f;
                for (var i = 0; i < 30; i++)
                {
                    (holder.Velocity, holder.Spin) = (default, default);
                    // Written anew before each frame, so that the limb keeps pressing against the
                    // limit instead of being stopped by it once.
                    limb.Spin = spin;
                    test.App.RunFrames(1);
                    reached = MathF.Max(reached, Rotations.Angle(limb.SceneObject.Rotation, holder.SceneObject.Rotation));
                }
                // The limit must be nearly reached and not far exceeded: for 60 the angle has to
                // lie between 42 and 69, for 10 between 7 and 19. The two windows don't overlap,
                // so swapped twist limits would be noticed.
                Assert.True(reached > most * 0.7f && reached < most + 9, $"about {axis} with {spin}: {reached} of {most}");
            }
        }
        finally
        {
            // Gravity does not belong to the objects of this test, so it is put back even when a
            // turn fails.
            Physics.Gravity = new Vector3(0, -19.6f, 0);
        }
    }

    [Fact]
    public void Ignored_layers_and_fast_bodies()
    {
        MakeGround("mesh");
        // The mesh floor has no thickness, so a body this fast could be above it in one step and
        // below it in the next. Continuous is what the test relies on to stop it; a ball of radius
        // 0.3 then rests near y = 0.3.
        var bullet = Ball("Bullet", new Vector3(5, 30, 0), null);
        (bullet.Continuous, bullet.Kinematic, bullet.Velocity) = (true, false, new Vector3(0, -400, 0));
        var ghost = Ball("Ghost", new Vector3(-5, 3, 0), null);
        ghost.SceneObject.Layer = Layers.Find("Ragdoll");
        ghost.Kinematic = false;
        // The ground is left in the layer it was made with, and the ghost, alone in the ignored
        // one, must fall through it to below -10.
        Physics.IgnoreLayers(Layers.Find("Ragdoll"), 0);
        test.App.RunFrames(240);
        Assert.InRange(bullet.Position.Y, 0.1f, 1);
        Assert.True(ghost.Position.Y < -10);
    }

    static Body Ball(string name, Vector3 at, SceneObject? parent)
    {
        var ball = new SceneObject(name, parent) { Position = at };
        ball.Add<SphereCollider>().Radius = 0.3f;
        return ball.Add<Body>();
    }

    /// <summary>
    /// Whatever is neither "mesh" nor "box" becomes a height field. The box is 2 high and centred
    /// at -1, which puts its top at 0; the 101 samples make 100 cells, so a shift of -50 brings the
    /// middle to the origin.
    /// </summary>
    static void MakeGround(string kind)
    {
        var ground = new SceneObject("Ground");
        if (kind == "mesh")
            ground.Add<MeshCollider>().Mesh = QueryTests.Floor(60, 0);
        else if (kind == "box")
            (ground.Position, ground.Add<BoxCollider>().Size) = (new Vector3(0, -1, 0), new Vector3(100, 2, 100));
        else
        {
            ground.Position = new Vector3(-50, 0, -50);
            ground.Add<HeightCollider>().Heights = new float[101, 101];
        }
    }

    /// <summary>Hips, head and one leg, in the proportions of a person.</summary>
    sealed class Doll
    {
        public Doll(Vector3 at)
        {
            Hips = Limb("Hips", null, at, 0.35f, 1, 10);
            Head = Limb("Head", Hips, new Vector3(0, 1, 0), 0.25f, 0.5f, 3);
            Thigh = Limb("Thigh", Hips, new Vector3(0.25f, -0.2f, 0), 0.17f, 0.9f, 5);
            Shin = Limb("Shin", Thigh, new Vector3(0, -0.9f, 0), 0.14f, 0.9f, 3);
            // Released only after the last joint is made, so that no limb is free while the doll
            // is still being put together.
            foreach (var body in Bodies)
                body.Kinematic = false;
        }

        public Body Hips { get; }

        public Body Head { get; }

        public Body Thigh { get; }

        public Body Shin { get; }

        public Body[] Bodies => [Hips, Head, Thigh, Shin];

        /// <summary>
        /// Places the limb at an offset in its parent's space and uses the same offset as the
        /// joint's anchor on the parent. The root has no parent and returns before a joint is
        /// added.
        /// </summary>
        static Body Limb(string name, Body? parent, Vector3 at, float radius, float length, float mass)
        {
            var bone = new SceneObject(name, parent == null ? null : parent.SceneObject) { LocalPosition = at };
            // The object's origin is the end at which the limb is joined. Thigh and shin hang down
            // from it and the others stand up, so the centre is moved by half the length one way
            // or the other.
            var shape = bone.Add<CapsuleCollider>();
            (shape.Radius, shape.Height, shape.Center) = (radius, length, new Vector3(0, name is "Thigh" or "Shin" ? -length / 2 : length / 2, 0));
            var body = bone.Add<Body>();
            (body.Mass, body.Continuous) = (mass, true);
            if (parent == null)
                return body;
            var joint = bone.Add<Joint>();
            (joint.ConnectedBody, joint.ConnectedAnchor) = (parent, at);
            return body;
        }
    }
}
