/*
 * Writes the local places and turns of a bone tree as Base64 text and puts them back. Saving and
 * loading both take their list from BonesOf, so an unchanged tree gives records and bones in the
 * same order. Loading has ReadPose decode the whole text before the first bone moves.
 */
using System.Numerics;

namespace Zelk;

/// <summary>
/// A pose as one text: "RDL", the number of bones, then name, place and turn of each. The root stands there twice, since
/// older saves do.
/// </summary>
public static partial class RagdollLoader
{
    const string Magic = "RDL";

    public static string SaveBoneStateV2(SceneObject root)
    {
        var bones = BonesOf(root);
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Magic);
        writer.Write(bones.Count);
        foreach (var bone in bones)
        {
            writer.Write(bone.Name);
            var (place, turn) = (bone.LocalPosition, bone.LocalRotation);
            foreach (var value in (ReadOnlySpan<float>)[place.X, place.Y, place.Z, turn.X, turn.Y, turn.Z, turn.W])
                writer.Write(value);
        }
        return Convert.ToBase64String(stream.ToArray());
    }

    /// <summary>Bones find their record by name, those of the same name in order. A damaged text moves none: false then.</summary>
    public static bool LoadBoneStateV2(SceneObject root, string text)
    {
        try
        {
            var bones = BonesOf(root);
            foreach (var (name, place, turn) in ReadPose(text))
            {
                // Of two bones named "Finger", the first record moves the first; RemoveAt then
                // leaves the other for the second record. A name with no bone left is skipped.
                var at = bones.FindIndex(x => x.Name == name);
                if (at < 0)
                    continue;
                (bones[at].LocalPosition, bones[at].LocalRotation) = (place, turn);
                bones.RemoveAt(at);
            }
            return true;
        }
        catch (Exception e) when (e is FormatException or IOException)
        {
            Log.Error($"The pose of '{root.Root.Name}' could not be read: {e.Message}");
            return false;
        }
    }

    static List<(string Bone, Vector3 Place, Quaternion Turn)> ReadPose(string text)
    {
        using var reader = new BinaryReader(new MemoryStream(Convert.FromBase64String(text)));
        if (reader.ReadString() != Magic)
            throw new FormatException("It is no pose.");
        var pose = new List<(string, Vector3, Quaternion)>();
        // A count of zero or below gives an empty pose. One larger than the records runs into the
        // end of the stream, which LoadBoneStateV2 catches as an IOException.
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            // Arguments are evaluated from left to right, so the reads keep the order of
            // SaveBoneStateV2: name, three floats, four floats.
            pose.Add((
                reader.ReadString(),
                new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
                new Quaternion(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle())));
        }
        return pose;
    }

    /// <summary>
    /// Visit passes an active root again, hence its second entry; inactive bones are left out with
    /// all below them.
    /// </summary>
    static List<SceneObject> BonesOf(SceneObject root)
    {
        var bones = new List<SceneObject> { root };
        Visit(root, bones.Add);
        return bones;
    }
}
