/*
 * Runs bodies that are not kinematic in a Jitter world and writes their movement back to the
 * scene. Switch frees a body or releases it, and Step then holds the joints, lays nearby level
 * colliders as static bodies, advances in equal steps and copies the places back. The free list
 * decides whether anything runs, and when it empties, the laid ground is removed too. The world
 * itself is made on first use.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Zelk.Engine;

/// <summary>
/// Free bodies: in this game the limbs of the fallen. The level's colliders around them take part only while
/// a body is free, so that a quiet world costs nothing.
/// </summary>
sealed class Simulation : IDisposable, IBroadPhaseFilter
{
    const float Step60 = 1f / 60;
    /// <summary>
    /// How far around a free body the level is laid.
    /// </summary>
    const float Reach = 4;

    /// <summary>
    /// Sorted by depth in the scene, parents before children, which Step relies on when writing
    /// places.
    /// </summary>
    readonly List<Body> free = [];
    /// <summary>
    /// Level colliders already laid, each with its static body.
    /// </summary>
    readonly Dictionary<Collider, RigidBody> ground = [];
    /// <summary>
    /// One bit mask for each layer, so layers run from 0 to 31.
    /// </summary>
    readonly int[] ignored = new int[32];
    Jitter2.World? world;
    /// <summary>
    /// Time not yet simulated, carried over to the next frame.
    /// </summary>
    float owed;

    public List<Joint> Joints { get; } = [];

    public Jitter2.World World => world ??= Make();

    public void IgnoreLayers(int a, int b, bool ignore)
    {
        // Both directions are kept alike: ignoring 3 and 5 sets bit 5 in entry 3 and bit 3 in
        // entry 5.
        ignored[a] = ignore ? ignored[a] | (1 << b) : ignored[a] & ~(1 << b);
        ignored[b] = ignore ? ignored[b] | (1 << a) : ignored[b] & ~(1 << a);
    }

    /// <summary>Takes a body over from code, or gives it back.</summary>
    public void Switch(Body body)
    {
        if (body.Kinematic)
            Release(body);
        else if (body.Free is null)
            Free(body);
    }

    public void Release(Body body)
    {
        // A body that is not free is left alone, so a second call does nothing.
        if (body.Free is not { } rigid)
            return;
        // Joints on either side let go while the rigid body they hold is still in the world.
        foreach (var joint in Joints)
            if (ReferenceEquals(joint.SceneObject, body.SceneObject) || ReferenceEquals(joint.ConnectedBody, body))
                joint.LetGo(World);
        World.Remove(rigid);
        body.Free = null;
        free.Remove(body);
        if (free.Count == 0)
            ForgetGround();
    }

    /// <summary>
    /// Lay reads a collider's place only once, so it must be forgotten here before it can be laid
    /// anew.
    /// </summary>
    public void Forget(Collider collider)
    {
        if (ground.Remove(collider, out var rigid))
            World.Remove(rigid);
    }

    public void Step(PhysicsWorld physics, float delta)
    {
        if (free.Count == 0)
            return;
        foreach (var joint in Joints)
            joint.Hold(World);
        // Ground comes before the steps, so that bodies meet it in this same frame.
        foreach (var body in free)
            LayGround(physics, body);
        // Equal steps keep joints firm whatever the frame rate.
        owed = MathF.Min(owed + delta, Step60 * 4);
        // The slight tolerance lets a rounding error still count as a full step. A frame of 0.5
        // seconds is cut to four steps and the rest of its time is dropped.
        while (owed >= Step60 * 0.999f)
        {
            World.Step(Step60, multiThread: false);
            owed -= Step60;
        }
        // Parents first, so that a child's place is not moved again by its parent.
        foreach (var body in free)
            body.SceneObject.Place(body.Free!.Position.ToVector(), Quaternion.Normalize(body.Free.Orientation.ToQuaternion()));
    }

    /// <summary>
    /// True lets the pair collide; pairs that cannot be traced to two scene objects are let
    /// through.
    /// </summary>
    public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        if (a is not RigidBodyShape x || b is not RigidBodyShape y || x.RigidBody is not { } one || y.RigidBody is not { } other)
            return true;
        if (one.Tag is not SceneObject first || other.Tag is not SceneObject second)
            return true;
        if ((ignored[first.Layer] >> second.Layer & 1) != 0)
            return false;
        // Limbs that a joint holds together overlap at the joint.
        foreach (var constraint in one.Constraints)
            if (ReferenceEquals(constraint.Body1, other) || ReferenceEquals(constraint.Body2, other))
                return false;
        return true;
    }

    /// <summary>
    /// Goes by the field, as the property would make a world just to dispose of it.
    /// </summary>
    public void Dispose() => world?.Dispose();

    Jitter2.World Make()
    {
        var made = new Jitter2.World { Gravity = new(0, -19.6f, 0), BroadPhaseFilter = this, SubstepCount = 2 };
        made.SolverIterations = (8, 4);
        return made;
    }

    void Free(Body body)
    {
        var rigid = World.CreateRigidBody();
        rigid.Tag = body.SceneObject;
        rigid.Position = body.SceneObject.Position.ToJitter();
        rigid.Orientation = body.SceneObject.Rotation.ToJitter();
        // A child with a body of its own keeps its colliders, because their nearest body is not
        // this one.
        foreach (var collider in body.SceneObject.GetAllInChildren<ConvexCollider>())
            if (!collider.IsTrigger && ReferenceEquals(collider.Body, body))
                rigid.AddShape(ShapeOf(collider, body.SceneObject), MassInertiaUpdateMode.Preserve);
        // Mass and inertia are worked out from shapes, so a body without colliders gets a small
        // ball.
        if (rigid.Shapes.Count == 0)
            rigid.AddShape(new SphereShape(0.1f), MassInertiaUpdateMode.Preserve);
        // Once all shapes are on, since adding them with Preserve leaves the mass alone. The
        // minimum keeps out zero and negative masses.
        rigid.SetMassInertia(MathF.Max(body.Mass, 0.01f));
        rigid.EnableCcd = body.Continuous;
        rigid.Damping = (0.03f, 0.08f);
        rigid.Friction = 0.7f;
        rigid.Velocity = body.Velocity.ToJitter();
        body.Free = rigid;
        free.Add(body);
        // Bodies of equal depth cannot be parent and child, so their order does not matter.
        free.Sort(static (a, b) => Depth(a).CompareTo(Depth(b)));
    }

    /// <summary>Gives the simulation the level around a free body.</summary>
    void LayGround(PhysicsWorld physics, Body body)
    {
        // A resting body goes nowhere new and needs no further ground.
        if (!body.Free!.IsActive)
            return;
        var around = Bounds.Around(body.SceneObject.Position, new Vector3(Reach));
        // Colliders that belong to a body are no ground, and each is laid only once.
        foreach (var collider in physics.Near(around))
            if (!collider.IsTrigger && !ground.ContainsKey(collider) && collider.Body == null)
                ground[collider] = Lay(collider);
    }

    RigidBody Lay(Collider collider)
    {
        var rigid = World.CreateRigidBody();
        rigid.Tag = collider.SceneObject;
        rigid.MotionType = MotionType.Static;
        rigid.Friction = collider.Material == null ? 0.7f : collider.Material.Friction;
        rigid.Restitution = collider.Material == null ? 0 : collider.Material.Bounciness;
        if (collider is ConvexCollider convex)
        {
            // The rigid body carries the place and turn, so the shape sits at its origin.
            rigid.Position = convex.Place.ToJitter();
            rigid.Orientation = convex.Turn.ToJitter();
            rigid.AddShape(new PlacedShape(convex.Shape, Vector3.Zero, Quaternion.Identity), MassInertiaUpdateMode.Preserve);
        }
        else if (collider is MeshCollider mesh)
        {
            // Here the rigid body stays at the world's origin, so the corners count as places in
            // the world.
            var triangles = Enumerable.Range(0, mesh.Triangles.Count).Select(x => mesh.Triangles[x])
                .Select(x => new Jitter2.LinearMath.JTriangle(x.A.ToJitter(), x.B.ToJitter(), x.C.ToJitter()));
            rigid.AddShapes(TriangleShape.CreateAllShapes(new TriangleMesh(triangles, ignoreDegenerated: true)), MassInertiaUpdateMode.Preserve);
        }
        return rigid;
    }

    void ForgetGround()
    {
        foreach (var rigid in ground.Values)
            World.Remove(rigid);
        ground.Clear();
    }

    static PlacedShape ShapeOf(ConvexCollider collider, SceneObject body)
    {
        // Read only for its effect: it refreshes the collider's shape, place and turn used below.
        _ = collider.Bounds;
        var back = Quaternion.Conjugate(body.Rotation);
        // From the world into the body's space: a body at (5, 0, 0), not turned, with a collider
        // at (5, 1, 0) gives (0, 1, 0).
        return new PlacedShape(collider.Shape, Vector3.Transform(collider.Place - body.Position, back), Quaternion.Normalize(back * collider.Turn));
    }

    /// <summary>
    /// Counts the parents above: 0 for a root, 2 for a grandchild.
    /// </summary>
    static int Depth(Body body)
    {
        var depth = 0;
        for (var at = body.SceneObject.Parent; at is not null; at = at.Parent)
            depth++;
        return depth;
    }
}
