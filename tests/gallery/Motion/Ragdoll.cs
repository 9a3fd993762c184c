/*
 * Makes the bones of a figure fall, following a JSON text asset that has one entry per bone. Start
 * goes over the entries in passes: AddBody gives a bone its collider and body, Join ties that body
 * to the body of another bone, and last the bodies stop being kinematic and the first is pushed.
 * The passes must keep this order, because Join looks up bodies that AddBody has to have made. The
 * list of bodies and RagdollJoints run in parallel, entry by entry.
 */
using System.Numerics;
using System.Text.Json;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Lets a figure's bones fall, as the text beside the physics materials describes them.</summary>
static class Ragdoll
{
    /// <summary>
    /// The web defaults match property names without regard to case and also accept numbers written
    /// as strings.
    /// </summary>
    static readonly JsonSerializerOptions Reading = new(JsonSerializerDefaults.Web);

    public static List<Body> Start(SceneObject figure, Vector3 push)
    {
        var setup = JsonSerializer.Deserialize<Setup>(App.Current.Assets.Load<TextAsset>("Physics/Human")!.Text, Reading)!;
        var bodies = new List<Body>();
        foreach (var part in setup.RagdollJoints)
            bodies.Add(AddBody(figure.FindDeep(part.BoneName)!, part));
        // A bone may be tied to one that stands later in the list, so joints wait until all bodies
        // are there.
        for (var i = 0; i < bodies.Count; i++)
            Join(bodies[i], setup.RagdollJoints[i], figure);
        foreach (var body in bodies)
            body.Kinematic = false;
        // The push goes to the first entry alone, so the order in the asset matters and the list
        // must not be empty.
        bodies[0].Push(push);
        return bodies;
    }

    static Body AddBody(SceneObject bone, Part part)
    {
        // Whatever is neither box nor sphere becomes a capsule, whose axis is the number in
        // Direction cast to CapsuleAxis.
        if (part.ColliderType == "BoxCollider")
            bone.Add<BoxCollider>().Size = part.Size.Vector;
        else if (part.ColliderType == "SphereCollider")
            bone.Add<SphereCollider>().Radius = part.Radius;
        else
            (bone.Add<CapsuleCollider>().Radius, bone.Get<CapsuleCollider>()!.Height, bone.Get<CapsuleCollider>()!.Axis) = (part.Radius, part.Height, (CapsuleAxis)part.Direction);
        bone.Get<Collider>()!.Center = part.Center.Vector;
        bone.Get<Collider>()!.Material = App.Current.Assets.Load<PhysicsMaterial>("Physics/Ragdoll");
        var body = bone.Add<Body>();
        (body.Mass, body.Continuous) = (part.RigidbodySettings.Mass, true);
        return body;
    }

    static void Join(Body body, Part part, SceneObject figure)
    {
        var text = part.CharacterJointSettings;
        // An empty name marks a bone that hangs on no other, so it gets a body but no joint.
        if (text.ConnectedBody.Length == 0)
            return;
        // The limits count from the pose in which they were written, so the bone takes it for a moment.
        var bone = body.SceneObject;
        var (position, rotation) = (bone.LocalPosition, bone.LocalRotation);
        (bone.LocalPosition, bone.LocalRotation) = (part.BonePos.Vector, part.BoneRot.Quaternion);
        var joint = bone.Add<Joint>();
        // The search starts at the figure, not at this bone, so the other end may sit anywhere in
        // the skeleton.
        joint.ConnectedBody = figure.FindDeep(text.ConnectedBody)!.Get<Body>();
        (joint.Anchor, joint.ConnectedAnchor, joint.Axis, joint.SwingAxis) = (text.Anchor.Vector, text.ConnectedAnchor.Vector, text.Axis.Vector, text.SwingAxis.Vector);
        (joint.LowTwist, joint.HighTwist) = (text.LowTwistLimit_Limit, text.HighTwistLimit_Limit);
        (joint.Swing1, joint.Swing2) = (text.Swing1Limit_Limit, text.Swing2Limit_Limit);
        (bone.LocalPosition, bone.LocalRotation) = (position, rotation);
    }

    sealed record Setup(Part[] RagdollJoints);

    sealed record Part(string BoneName, string ColliderType, Values Center, Values Size, float Radius, float Height, int Direction, Values BonePos, Values BoneRot, Weight RigidbodySettings, Limits CharacterJointSettings);

    sealed record Weight(float Mass);

    sealed record Limits(string ConnectedBody, Values Anchor, Values ConnectedAnchor, Values Axis, Values SwingAxis, float LowTwistLimit_Limit, float HighTwistLimit_Limit, float Swing1Limit_Limit, float Swing2Limit_Limit);

    /// <summary>
    /// Serves for vectors and rotations alike; where the text gives no W it stays 0, which Vector
    /// doesn't read.
    /// </summary>
    readonly record struct Values(float X, float Y, float Z, float W)
    {
        public Vector3 Vector => new(X, Y, Z);

        public Quaternion Quaternion => new(X, Y, Z, W);
    }
}
