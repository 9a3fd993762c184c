using System.Numerics;

namespace Zelk;

/// <summary>
/// The first body that falls would stop the game for a moment, while its code is made ready. So bare bones fall out of
/// sight behind each loading picture.
/// </summary>
static class FallRehearsal
{
    const string Setup = "Physics/Human";
    const float Depth = -400;
    const int Frames = 30;

    public static IEnumerator<Wait> Run()
    {
        var setup = ResourceManager.Load<TextAsset>(Setup, ".json");
        if (setup == null)
            yield break;
        var stage = new SceneObject("Rehearsal") { Position = new Vector3(0, Depth, 0) };
        stage.Add<BoxCollider>().Size = new Vector3(9, 1, 9);
        RagdollLoader.Load(setup.Text, Hang(Ragdoll.Read(setup.Text).ragdollJoints, stage), null, editor: false, loadBonePose: true);
        for (var i = 0; i < Frames; i++)
            yield return Wait.NextFrame;
        if (stage != null)
            stage.Destroy();
    }

    /// <summary>Bones by their names, each on the one that holds it; gives the first.</summary>
    static SceneObject Hang(RagdollJoint[] joints, SceneObject stage)
    {
        var bones = new Dictionary<string, SceneObject>();
        foreach (var joint in joints)
        {
            var holder = bones.GetValueOrDefault(joint.characterJointSettings.connectedBody, stage);
            bones[joint.boneName] = new SceneObject(joint.boneName, holder) { LocalPosition = joint.bonePos, LocalRotation = joint.boneRot };
        }
        return bones[joints[0].boneName];
    }
}
