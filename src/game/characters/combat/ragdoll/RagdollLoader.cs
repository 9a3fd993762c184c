namespace Zelk;

/// <summary>Gives the bones of a body what they need to fall by themselves, and keeps the pose in which they lie.</summary>
public static partial class RagdollLoader
{
    const string MaterialFolder = "Physics/";

    /// <summary>
    /// Begins at the root bone. The colliders stand for the link's entity, so that the dead can still be pointed at. For
    /// editors the bones stay where they are and the log tells what was done. False, with all as it was, when the root bone is
    /// unknown.
    /// </summary>
    public static bool Load(string text, SceneObject target, EntityComponent? link, bool editor, bool loadBonePose)
    {
        var joints = new Dictionary<string, RagdollJoint>();
        foreach (var joint in Ragdoll.Read(text).ragdollJoints)
            joints[joint.boneName] = joint;
        if (!joints.TryGetValue(target.Name, out var root))
        {
            Log.Error("Ragdoll Loader: target needs to be the root bone!");
            return false;
        }
        var bones = Clear(target);
        var bodies = new List<Body> { AddBody(target, root, FindMaterial(root.material)) };
        Tell(editor, $"Ragdoll Loader: {target.Name} joint processed");
        foreach (var bone in bones)
        {
            // A limb that was torn off has no size left.
            if (bone == target || !joints.TryGetValue(bone.Name, out var joint) || bone.WorldScale.LengthSquared() <= float.Epsilon)
                continue;
            bodies.Add(AddBody(bone, joint, FindMaterial("")));
            if (!editor && link != null)
                bone.GetOrAdd<ProxyComponent>().link = link;
            Tell(editor, $"Ragdoll Loader: {bone.Name} joint processed");
        }
        var complete = Join(bones, target, joints, loadBonePose);
        // Only now: a bone that falls before it hangs on another one would drop out of its place.
        foreach (var body in bodies)
            body.Kinematic = editor;
        if (!complete)
            return true;
        Tell(editor, $"Ragdoll Loader: {bodies.Count} joints processed");
        Tell(editor, "Success!");
        return true;
    }

    /// <summary>Takes away what an earlier fall left, and gives all bones by their names, the last of each name.</summary>
    static List<SceneObject> Clear(SceneObject target)
    {
        var byName = new Dictionary<string, int>();
        var bones = new List<SceneObject>();
        Visit(target, bone =>
        {
            foreach (var component in bone.Components.ToArray())
                if (component is Joint or Collider or Body)
                    component.Destroy();
            if (byName.TryAdd(bone.Name, bones.Count))
                bones.Add(bone);
            else
                bones[byName[bone.Name]] = bone;
        });
        bones[byName[target.Name]] = target;
        return bones;
    }

    static Body AddBody(SceneObject bone, RagdollJoint joint, PhysicsMaterial? material)
    {
        var collider = AddCollider(bone, joint);
        if (collider != null)
            collider.Material = material;
        var body = bone.Add<Body>();
        (body.Continuous, body.Mass, body.MaxPushSpeed) = (true, joint.rigidbodySettings.mass, 10);
        return body;
    }

    static Collider? AddCollider(SceneObject bone, RagdollJoint joint)
    {
        switch (joint.colliderType)
        {
            case nameof(BoxCollider):
                var box = bone.Add<BoxCollider>();
                (box.Center, box.Size) = (joint.center, joint.size);
                return box;
            case nameof(SphereCollider):
                var ball = bone.Add<SphereCollider>();
                (ball.Center, ball.Radius) = (joint.center, joint.radius);
                return ball;
            case nameof(CapsuleCollider):
                var rod = bone.Add<CapsuleCollider>();
                (rod.Center, rod.Radius, rod.Height, rod.Axis) = (joint.center, joint.radius, joint.height, (CapsuleAxis)joint.direction);
                return rod;
            default:
                Log.Error($"Ragdoll Loader: collider type is not supported ({bone.Name})");
                return null;
        }
    }

    /// <summary>False when a bone that hangs on nothing ended it.</summary>
    static bool Join(List<SceneObject> bones, SceneObject target, Dictionary<string, RagdollJoint> joints, bool loadBonePose)
    {
        foreach (var bone in bones)
        {
            if (bone == target || !joints.TryGetValue(bone.Name, out var settings))
                continue;
            if (settings.characterJointSettings.connectedBody.Length == 0)
                return false;
            var (position, rotation) = (bone.LocalPosition, bone.LocalRotation);
            // The joint's limits count from the pose in which it is made.
            if (loadBonePose)
                (bone.LocalPosition, bone.LocalRotation) = (settings.bonePos, settings.boneRot);
            AddJoint(bone, bones, settings.characterJointSettings);
            if (!loadBonePose)
                continue;
            (bone.LocalPosition, bone.LocalRotation) = (position, rotation);
            var body = bone.Get<Body>();
            if (body == null)
                continue;
            body.Velocity = default;
            body.ResetInertia();
            body.ResetCenter();
        }
        return true;
    }

    static void AddJoint(SceneObject bone, List<SceneObject> bones, CharacterJointSettings settings)
    {
        var other = bones.Find(x => x.Name == settings.connectedBody);
        if (other == null)
            Log.Error($"Ragdoll Loader: connected joint not found ({settings.connectedBody} with {bone.Name})");
        var joint = bone.Add<Joint>();
        joint.ConnectedBody = other == null ? null : other.Get<Body>();
        (joint.Anchor, joint.ConnectedAnchor, joint.Axis, joint.SwingAxis) = (settings.anchor, settings.connectedAnchor, settings.axis, settings.swingAxis);
        (joint.LowTwist, joint.HighTwist) = (settings.lowTwistLimit_Limit, settings.highTwistLimit_Limit);
        (joint.Swing1, joint.Swing2) = (settings.swing1Limit_Limit, settings.swing2Limit_Limit);
    }

    static PhysicsMaterial? FindMaterial(string name) =>
        ResourceManager.Load<PhysicsMaterial>(MaterialFolder + (name.Length > 0 ? name : nameof(Ragdoll)), ResourceManager.EXT_ASSET);

    /// <summary>An object and all active ones below it, each before those it carries.</summary>
    static void Visit(SceneObject root, Action<SceneObject> visit)
    {
        if (!root.Active)
            return;
        visit(root);
        foreach (var child in root.Children)
            Visit(child, visit);
    }

    static void Tell(bool editor, string text)
    {
        if (editor)
            Log.Detail(text);
    }
}
