/*
 * Joins the primitives of a glTF mesh into one Mesh, with shared vertex lists and a submesh for
 * each primitive that has positions. Read appends a primitive's vertices, lets Take fill in what
 * it lacks, then has Triangles shift its indices to where those vertices landed. Positions,
 * normals, rotations and bind poses must all go through the Mirror overloads, or skin and bones
 * would disagree.
 */
using System.Numerics;
using SharpGLTF.Schema2;

namespace Zelk.Engine;

/// <summary>
/// Reads glTF's right-handed meshes into the engine's left-handed space: x changes its sign, so that figures
/// still face +z, and triangles turn round.
/// </summary>
static class MeshReader
{
    public static Mesh Read(SharpGLTF.Schema2.Mesh source)
    {
        // Only reserves room in the lists; a primitive without positions counts as 0.
        var room = source.Primitives.Sum(x => x.GetVertexAccessor("POSITION")?.Count ?? 0);
        var (positions, normals, colors, uv) = (new List<Vector3>(room), new List<Vector3>(room), new List<Color>(room), new List<Vector2>(room));
        var (joints, weights) = (new List<Vector4>(), new List<Vector4>());
        var submeshes = new List<int[]>();
        foreach (var part in source.Primitives)
        {
            if (part.GetVertexAccessor("POSITION")?.AsVector3Array() is not { } places)
                continue;
            // Indices in a primitive start again at 0, so this offset leads them to its own
            // vertices in the joined lists.
            var first = positions.Count;
            foreach (var place in places)
                positions.Add(Mirror(place));
            Take(normals, part.GetVertexAccessor("NORMAL")?.AsVector3Array(), positions.Count, Vector3.UnitY, Mirror);
            Take(colors, part.GetVertexAccessor("COLOR_0")?.AsColorArray(), positions.Count, Color.White, x => new Color(x.X, x.Y, x.Z, x.W));
            // Turns v upside down: 0.25 becomes 0.75.
            Take(uv, part.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array(), positions.Count, default, x => new Vector2(x.X, 1 - x.Y));
            // Where no primitive has joints, both lists stay empty. Joints without weights hang
            // each vertex wholly on its first joint.
            if (part.GetVertexAccessor("JOINTS_0") is { } bones)
            {
                Take(joints, bones.AsVector4Array(), positions.Count, default, x => x);
                Take(weights, part.GetVertexAccessor("WEIGHTS_0")?.AsVector4Array(), positions.Count, Vector4.UnitX, x => x);
            }
            submeshes.Add(Triangles(part, first, positions.Count));
        }
        var mesh = new Mesh
        {
            Positions = [.. positions],
            Normals = [.. normals],
            Colors = [.. colors],
            Uv = [.. uv],
            Joints = [.. joints],
            Weights = [.. weights],
            Submeshes = [.. submeshes],
            Name = source.Name ?? "",
        };
        // Computed only when no primitive brings normals; if just some do, the others keep the
        // upward ones filled in above.
        if (source.Primitives.All(x => x.GetVertexAccessor("NORMAL") is null))
            mesh.RecalculateNormals();
        return mesh;
    }

    /// <summary>
    /// Keeps the order of the skin's joints, which is what the joint numbers in the vertices refer
    /// to.
    /// </summary>
    public static Matrix4x4[] BindPoses(Skin skin)
    {
        var poses = new Matrix4x4[skin.JointsCount];
        for (var i = 0; i < poses.Length; i++)
            poses[i] = Mirror(skin.GetJoint(i).InverseBindMatrix);
        return poses;
    }

    public static Vector3 Mirror(Vector3 v) => new(-v.X, v.Y, v.Z);

    /// <summary>
    /// Mirroring along x keeps turns about x and reverses those about y and z, so a yaw of 30
    /// degrees becomes -30.
    /// </summary>
    public static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    /// <summary>
    /// Mirrors before and after the matrix: entries in just one of the first row and first column
    /// change sign, while M11 changes twice and stays.
    /// </summary>
    static Matrix4x4 Mirror(Matrix4x4 m) => new(
        m.M11, -m.M12, -m.M13, m.M14,
        -m.M21, m.M22, m.M23, m.M24,
        -m.M31, m.M32, m.M33, m.M34,
        -m.M41, m.M42, m.M43, m.M44);

    /// <summary>
    /// Swaps the last two corners, since mirroring reverses the winding: with first at 10, the
    /// triangle 0, 1, 2 becomes 10, 12, 11.
    /// </summary>
    static int[] Triangles(MeshPrimitive part, int first, int end)
    {
        var corners = new List<int>(part.IndexAccessor?.Count ?? 0);
        foreach (var (a, b, c) in part.GetTriangleIndices())
        {
            corners.Add(first + a);
            corners.Add(first + c);
            corners.Add(first + b);
        }
        // Whatever draws or touches the mesh would stumble over it, and know no file to name.
        foreach (var corner in corners)
            if (corner < first || corner >= end)
                throw new InvalidDataException($"A triangle names the corner {corner - first}, and there are {end - first}.");
        return [.. corners];
    }

    /// <summary>Parts of one mesh may differ in what they carry; the gaps are filled.</summary>
    static void Take<TFrom, TTo>(List<TTo> into, IEnumerable<TFrom>? from, int upTo, TTo missing, Func<TFrom, TTo> turn)
    {
        if (from is not null)
            foreach (var value in from)
                into.Add(turn(value));
        // The limit is a total for the whole list, not a count for this primitive, so a list
        // already that long gets nothing.
        while (into.Count < upTo)
            into.Add(missing);
    }
}
