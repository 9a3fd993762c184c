/*
 * Writes an object's position, rotation and scale to a JSON record and reads them back, each
 * vector as an array in the order x, y, z.
 */
using System.Numerics;
using JSon;

namespace Zelk;

/// <summary>Places in records. Scripts store theirs in the same form.</summary>
public sealed partial class Game
{
    public static JObject SerializeTransform(SceneObject transform)
    {
        var record = new JObject();
        record["pos"] = SerializeVector3(transform.Position);
        record["rot"] = SerializeVector3(transform.Euler);
        record["scale"] = SerializeVector3(transform.LocalScale);
        return record;
    }

    /// <summary>What the record leaves out stays as it is.</summary>
    public static void DeserializeTransform(SceneObject transform, JNode node)
    {
        // Each part is checked by itself, so a record with only "pos" moves the object and leaves
        // its rotation and scale alone.
        if (node["pos"] != null)
            transform.Position = DeserializeVector3(node["pos"]);
        if (node["rot"] != null)
            transform.Euler = DeserializeVector3(node["rot"]);
        if (node["scale"] != null)
            transform.LocalScale = DeserializeVector3(node["scale"]);
    }

    public static JArray SerializeVector3(Vector3 vector)
    {
        var record = new JArray();
        for (var i = 0; i < 3; i++)
            record.Add(new JData(vector[i]));
        return record;
    }

    /// <summary>
    /// Expects the three numbers in the order SerializeVector3 writes them; changing one side alone
    /// would misread existing records.
    /// </summary>
    public static Vector3 DeserializeVector3(JNode node) => new(node[0].AsFloat, node[1].AsFloat, node[2].AsFloat);
}
