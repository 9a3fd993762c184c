/*
 * Carries one scene body through the simulation: a rigid body, the twin, is built from the
 * colliders at and below the scene object and kept in step with it. Follow comes first and makes
 * the twin, on which Join and FeelLevel rely. FeelLevel runs before each step of the library and
 * registers contacts for the probes, small balls fixed to the body. Show then writes the result
 * back and remembers it, and the next Follow compares with that memory to find what code has
 * moved.
 */
using System.Numerics;
using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>A body while it is simulated: its twin in the physics library, kept in step with the scene object both ways.</summary>
sealed class FallingBody(Body body, int depth)
{
    /// <summary>The part of a penetration that the library corrects in each step.</summary>
    const float Correction = 0.2f;

    /// <summary>After so many seconds a slow body is calmed down, to a stop within as many again: caught limbs would tremble for ever.</summary>
    const float Patience = 4;

    /// <summary>
    /// Places are relative to middle, not to the scene object. Snags holds this same list, so it is
    /// emptied and refilled but not replaced.
    /// </summary>
    readonly List<Probe> probes = [];

    readonly (Vector3 Position, Quaternion Rotation) begin = (body.SceneObject.Position, body.SceneObject.Rotation);

    // Known from the first step on.
    Footing? footing;
    Snags? snags;

    RigidBody? twin;
    FallingBody? holder;
    float age;
    /// <summary>
    /// Leads from the scene object's position to the twin's, in the body's own frame: the mean of
    /// the part centres.
    /// </summary>
    Vector3 middle;
    /// <summary>
    /// What Show wrote last. Follow takes a difference from these as a change made by code.
    /// </summary>
    Vector3 shownPosition;
    Quaternion shownRotation;
    Vector3 shownVelocity;
    Vector3 shownSpin;

    public Body Body { get; } = body;

    public int Depth { get; } = depth;

    public bool IsJoined { get; private set; }

    /// <summary>The simulation has lost it: its place is no number any more.</summary>
    public bool IsLost => twin is not null && !float.IsFinite((twin.Position.ToVector() + twin.Velocity.ToVector() + twin.AngularVelocity.ToVector()).LengthSquared() + twin.Orientation.W);

    /// <summary>The body that all limbs of one figure hang on in the end.</summary>
    public FallingBody Trunk => holder is null ? this : holder.Trunk;

    /// <summary>Solid, and no part of anything that moves.</summary>
    public static bool IsLevel(Collider collider) =>
        !collider.IsTrigger && !collider.GivesWay && collider.SceneObject.GetInParents<Body>() is null;

    /// <summary>Takes over what code changed since the last step: place, velocity, mass.</summary>
    public void Follow(World world)
    {
        if (twin is null)
            Build(world);
        else if (Body.Changed)
            SetMass(twin);
        var place = Body.SceneObject;
        // The limits are 0.001 units of distance and about half a degree of turn, so rounding
        // doesn't reset the twin. The absolute value is there because a quaternion and its
        // negative are the same rotation.
        if (Vector3.DistanceSquared(place.Position, shownPosition) > 1e-6f || MathF.Abs(Quaternion.Dot(place.Rotation, shownRotation)) < 0.99999f)
            Put(place.Position, place.Rotation);
        if (Body.Velocity != shownVelocity)
            twin!.Velocity = Body.Velocity.ToJitter();
        if (Body.Spin != shownSpin)
            twin!.AngularVelocity = Body.Spin.ToJitter();
        (shownVelocity, shownSpin) = (Body.Velocity, Body.Spin);
    }

    public void Leave(World world)
    {
        if (twin is not null)
            world.Remove(twin);
        twin = null;
        Body.Velocity = Body.Spin = Vector3.Zero;
    }

    /// <summary>Back to where it was let go, without the blow that threw it.</summary>
    public void BeginAnew()
    {
        Body.SceneObject.Place(begin.Position, begin.Rotation);
        Body.Velocity = Body.Spin = Vector3.Zero;
    }

    /// <summary>Its twin went with its world, and the next step makes another.</summary>
    public void LoseTwin()
    {
        (twin, holder, IsJoined) = (null, null, false);
        // Build adds them all again; kept here they would be in the list twice.
        probes.Clear();
    }

    /// <summary>Hangs it on another body, in the pose that the joint remembers, and then lets it back to where it is.</summary>
    public void Join(Joint joint, FallingBody to, World world)
    {
        // Both twins must exist, so all bodies follow before any is joined. The flag keeps later
        // frames from adding the constraints again.
        IsJoined = true;
        holder = to;
        var (own, above) = (Body.SceneObject, to.Body.SceneObject);
        var rotation = above.Rotation * joint.Pose;
        var anchor = above.Position + Vector3.Transform((joint.ConnectedAnchor ?? joint.FoundAnchor) * above.WorldScale, above.Rotation);
        // The constraints measure from the pose they are initialized in, so the twin has to stand
        // in the remembered one until all three are made.
        Put(anchor - Vector3.Transform(joint.Anchor * own.WorldScale, rotation), rotation);

        var axis = Maths.Normalize(Vector3.Transform(joint.Axis, rotation));
        var swing = Vector3.Transform(joint.SwingAxis, rotation);
        // Only the part across the axis is kept: axis (1, 0, 0) and swing (0.6, 0.8, 0) give (0,
        // 1, 0).
        swing = Maths.Normalize(swing - (axis * Vector3.Dot(axis, swing)));
        if (axis == Vector3.Zero)
            axis = Vector3.UnitX;
        // A swing axis along the twist axis leaves nothing, so another is made across it. UnitY
        // serves unless the axis is nearly upright itself, where the cross product would shrink
        // towards zero.
        if (swing == Vector3.Zero)
            swing = Maths.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        world.CreateConstraint<BallSocket>(to.twin!, twin!).Initialize(anchor.ToJitter());
        // Turning about the swing axis leans the limb across it, and the other way round.
        world.CreateConstraint<EllipticalConeLimit>(to.twin!, twin!)
            .Initialize(axis.ToJitter(), axis.ToJitter(), swing.ToJitter(), Lean(joint.Swing2), Lean(joint.Swing1));
        // The limits may come in either order: 30 and -20 give a range from -20 to 30.
        world.CreateConstraint<TwistAngle>(to.twin!, twin!)
            .Initialize(axis.ToJitter(), axis.ToJitter(), AngularLimit.FromDegree(MathF.Min(joint.LowTwist, joint.HighTwist), MathF.Max(joint.LowTwist, joint.HighTwist)));
        Put(own.Position, own.Rotation);
    }

    /// <summary>Tells the library where the body touches the level, which it doesn't know itself.</summary>
    public void FeelLevel(World world, PhysicsWorld colliders, float step)
    {
        if (twin is not { IsActive: true })
            return;
        age += step;
        // Below speed 3 the damping grows with the square of the time past Patience: at age 6 calm
        // is 0.5 and 0.15 is added, from age 8 on 0.6. A faster body keeps the small base values.
        var calm = twin.Velocity.Length() < 3 ? Maths.Clamp01((age - Patience) / Patience) : 0;
        twin.Damping = (0.004f + (0.6f * calm * calm), 0.02f + (0.6f * calm * calm));
        var (position, rotation) = (twin.Position.ToVector(), twin.Orientation.ToQuaternion());
        var box = Bounds.Nothing;
        foreach (var probe in probes)
        {
            var at = probe.At(position, rotation);
            box = box.With(new Bounds(at, at).Grown(probe.Radius));
        }
        var travel = twin.Velocity.ToVector() * step;
        // The box also spans where the probes will be after this step, so that things on the way
        // are asked too.
        box = box.With(new Bounds(box.Min + travel, box.Max + travel));
        if (snags is null)
            LookAround(colliders, box, position, rotation);
        var free = 1f;
        Span<Contact> contacts = stackalloc Contact[8];
        foreach (Collider collider in colliders.Near(box))
        {
            if (!IsLevel(collider))
                continue;
            // Asked once for each collider in a step, as it also notes the time and may forget the
            // snag.
            var passes = snags!.LetsPass(collider, position, rotation, age);
            for (var i = 0; i < probes.Count; i++)
            {
                var at = probes[i].At(position, rotation);
                var count = collider.Press(at, probes[i].Radius, contacts);
                // While a snag is passed through, only contacts that carry like the ground count.
                for (var j = 0; j < count; j++)
                    if (!passes || footing!.Carries(contacts[j]))
                        Touch(world, collider, contacts[j], at, i, step);
            }
            // A ray from the middle catches what a fast body would jump over. With travel 0.5 and
            // a hit at 0.2, free is 0.2 / 0.5 * 0.9 = 0.36, so the body goes about 0.18 and stops
            // short. The smallest value of all colliders wins.
            if (!passes && Body.Continuous && travel.Length() > 0.1f && collider.Ray(new Ray(position, Maths.Normalize(travel)), out var hit, travel.Length()))
                free = MathF.Min(free, hit.Distance / travel.Length() * 0.9f);
        }
        if (free < 1)
            twin.Velocity = twin.Velocity * free;
    }

    /// <summary>Moves the scene object to where the body has fallen.</summary>
    public void Show()
    {
        if (twin is null)
            return;
        shownRotation = Quaternion.Normalize(twin.Orientation.ToQuaternion());
        // Undoes the offset of Put, as the twin sits at middle and the scene object at its own
        // origin.
        shownPosition = twin.Position.ToVector() - Vector3.Transform(middle, shownRotation);
        Body.SceneObject.Place(shownPosition, shownRotation);
        Body.Velocity = shownVelocity = twin.Velocity.ToVector();
        Body.Spin = shownSpin = twin.AngularVelocity.ToVector();
    }

    void LookAround(PhysicsWorld colliders, Bounds box, Vector3 position, Quaternion rotation)
    {
        // Parents feel the level before children, so a limb can share what its trunk has found.
        // Snags needs the footing first, to leave the floors out.
        footing = Trunk.footing ?? new Footing(colliders, position);
        snags = new Snags(probes, footing);
        snags.Find(colliders, box, position, rotation, age);
    }

    static AngularLimit Lean(float degrees) => AngularLimit.FromDegree(0, Math.Clamp(degrees, 1, 175));

    void Touch(World world, Collider collider, in Contact contact, Vector3 at, int probe, float step)
    {
        if (App.Current.Get<PhysicsWorld>().Ignores(collider.SceneObject.Layer, Body.SceneObject.Layer))
            return;
        var skin = at - (contact.Normal * probes[probe].Radius);
        var depth = Vector3.Dot(contact.Point - skin, contact.Normal);
        // The library corrects a fifth of the depth, so at a push speed of 3 and a step of 1/60
        // the limit is 3 / 60 / 0.2 = 0.25, of which 0.05 goes in one step: just speed 3. A deeper
        // skin point is moved out to that limit.
        var most = Body.MaxPushSpeed * step / Correction;
        if (depth > most)
            skin += contact.Normal * (depth - most);
        // The same touching pair gets the same ids in each step. The top bits keep colliders and
        // bodies apart. The contact's part fills the low 24 bits here; the probe index has 8
        // below, so it must stay under 256.
        var levelId = (1ul << 63) | ((ulong)(uint)collider.Id << 24) | (uint)(contact.Part & 0xffffff);
        var ownId = (1ul << 62) | ((ulong)(uint)Body.Id << 8) | (uint)probe;
        world.RegisterContact(levelId, ownId, world.NullBody, twin!, contact.Point.ToJitter(), skin.ToJitter(), contact.Normal.ToJitter());
    }

    void Build(World world)
    {
        var made = world.CreateRigidBody();
        twin = made;
        made.Tag = this;
        var parts = new List<BodyPart>();
        Collect(Body.SceneObject, parts, made);
        var place = Body.SceneObject;
        var back = Quaternion.Conjugate(place.Rotation);
        middle = Vector3.Zero;
        // Without parts nothing is divided and middle stays zero. The sum must be complete before
        // the next loop, which places shapes and probes relative to it.
        foreach (var part in parts)
            middle += Vector3.Transform(part.Middle - place.Position, back) / parts.Count;
        foreach (var part in parts)
        {
            var at = Vector3.Transform(part.Middle - place.Position, back) - middle;
            var turn = Quaternion.Normalize(back * part.Turn);
            made.AddShape(new TransformedShape(Shape(part), at.ToJitter(), JMatrix.CreateFromQuaternion(turn.ToJitter())));
            AddProbes(part, at, turn);
        }
        SetMass(made);
        Put(place.Position, place.Rotation);
        (shownPosition, shownRotation) = (place.Position, place.Rotation);
    }

    void SetMass(RigidBody of)
    {
        // Inertia comes from the shapes, so a body without any is passed over. The lower bound
        // keeps out a mass of zero or less.
        if (of.Shapes.Count > 0)
            of.SetMassInertia(MathF.Max(Body.Mass, 0.01f));
        Body.Changed = false;
    }

    /// <summary>
    /// Stops at inactive children and at those with a body of their own, whose colliders belong to
    /// that body.
    /// </summary>
    static void Collect(SceneObject at, List<BodyPart> into, RigidBody twin)
    {
        foreach (var component in at.Components)
        {
            if (component is not Collider { IsTrigger: false, Enabled: true } collider || collider.Part is not { } part)
                continue;
            into.Add(part);
            // One friction holds for the whole body: the last collider with a material decides.
            if (collider.Material is { } material && material != null)
                (twin.Friction, twin.Restitution) = (material.Friction, material.Bounciness);
        }
        foreach (var child in at.Children)
            if (child.Active && child.Get<Body>() is null)
                Collect(child, into, twin);
    }

    static RigidBodyShape Shape(BodyPart part)
    {
        if (part.Skin <= 0)
            return new BoxShape((Vector3.Max(part.Half, new Vector3(0.01f)) * 2).ToJitter());
        // The length lies between the centres of the round ends: Half.Y 0.4 gives 0.8.
        return part.Half.Y > 0.001f ? new CapsuleShape(part.Skin, part.Half.Y * 2) : new SphereShape(part.Skin);
    }

    void AddProbes(BodyPart part, Vector3 at, Quaternion turn)
    {
        if (part.Skin > 0)
        {
            probes.Add(new Probe(at, part.Skin));
            if (part.Half.Y > 0.001f)
                foreach (var end in (ReadOnlySpan<float>)[-1, 1])
                    probes.Add(new Probe(at + Vector3.Transform(part.Half * end, turn), part.Skin));
            return;
        }
        // Eight balls sit in the corners, drawn in by their radius so that they just reach the
        // faces. Half (0.2, 0.5, 0.1) gives radius 0.05 and inner (0.15, 0.45, 0.05); i = 5 has
        // the bits 1, 0, 1 and lands at (0.15, -0.45, 0.05).
        var radius = MathF.Min(part.Half.X, MathF.Min(part.Half.Y, part.Half.Z)) * 0.5f;
        var inner = part.Half - new Vector3(radius);
        for (var i = 0; i < 8; i++)
            probes.Add(new Probe(at + Vector3.Transform(inner * new Vector3((i & 1) - 0.5f, ((i >> 1) & 1) - 0.5f, (i >> 2) - 0.5f) * 2, turn), radius));
    }

    void Put(Vector3 position, Quaternion rotation)
    {
        twin!.Orientation = Quaternion.Normalize(rotation).ToJitter();
        twin.Position = (position + Vector3.Transform(middle, rotation)).ToJitter();
    }
}
