/*
 * Builds small glTF models in memory, saves them as GLB files in the test app's folder and loads
 * them through its assets, to check how the loader converts them. Triangle and Make build the mesh
 * data, Load does the saving and loading, and Follow works out where a bone carries a corner. glTF
 * is right-handed and the engine left-handed, so the expected values have X mirrored.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class ModelTests : IDisposable
{
    static readonly Vector3[] Corners = [new(1, 0, 2), new(3, 0, 2), new(1, 2, 2)];

    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Models_change_sides_once_and_still_face_ahead()
    {
        var root = ModelRoot.CreateModel();
        var node = root.UseScene(0).CreateNode("Door");
        node.Mesh = Triangle(root);
        var leaf = node.CreateNode("Leaf");
        // System.Numerics multiplies row vectors, so the left factor acts first: the leaf turns in
        // place and is then moved. The other order would swing the offset round as well.
        leaf.LocalTransform = Matrix4x4.CreateFromAxisAngle(Vector3.UnitY, 0.5f) * Matrix4x4.CreateTranslation(1, 2, 3);
        var placed = Load(root, "Gate").Instantiate();

        var mesh = placed.Get<MeshRenderer>()!.Mesh!;
        // The scene's lone node becomes the root of the instance: it takes the file's name in
        // place of "Door", carries the renderer itself and has the leaf as its child.
        Assert.Equal("Gate", placed.Name);
        Assert.Equal([new(-1, 0, 2), new(-3, 0, 2), new(-1, 2, 2)], mesh.Positions);
        // Whoever stands ahead of the model looks at the triangle's front.
        mesh.RecalculateNormals();
        // Mirroring X alone would reverse the winding and turn this normal to -Z. The normals are
        // recalculated first so that they come from the corners.
        Assert.Equal(Vector3.UnitZ, mesh.Normals[0]);
        var turned = placed.Find("Leaf")!;
        Assert.Equal(new Vector3(-1, 2, 3), turned.LocalPosition);
        // A mirror in X reverses turns about Y, so 0.5 radians becomes -28.65 degrees, reported as
        // 331.35.
        Assert.Equal(360 - (0.5f * 180 / MathF.PI), turned.LocalEuler.Y, 2);
    }

    [Fact]
    public void Skins_lie_still_until_a_bone_moves()
    {
        var root = ModelRoot.CreateModel();
        var scene = root.UseScene(0);
        var hip = scene.CreateNode("Hip");
        hip.LocalTransform = Matrix4x4.CreateTranslation(0.5f, 1, 0);
        var hand = hip.CreateNode("Hand");
        hand.LocalTransform = Matrix4x4.CreateFromAxisAngle(Vector3.UnitZ, 0.7f) * Matrix4x4.CreateTranslation(1, 0.5f, 0.25f);
        var skin = root.CreateSkin("Skin");
        // BindJoints takes the inverse bind matrices from where the joints stand now, so their
        // transforms must be set before this call.
        skin.BindJoints(Matrix4x4.Identity, hip, hand);
        var body = scene.CreateNode("Body");
        body.Mesh = Triangle(root, skinned: true);
        body.Skin = skin;
        var placed = Load(root, "Man").Instantiate();

        var renderer = placed.GetInChildren<SkinnedRenderer>()!;
        Assert.Equal(["Hip", "Hand"], renderer.Bones.Select(x => x!.Name));
        for (var i = 0; i < 2; i++)
            Assert.InRange(Vector3.Distance(Follow(renderer, i), renderer.Mesh!.Positions[0]), 0, 1e-5f);
        // The hip is moved but not turned, so one unit up in the hand's local space is one unit up
        // in the world too.
        placed.FindDeep("Hand")!.LocalPosition += Vector3.UnitY;
        Assert.InRange(Vector3.Distance(Follow(renderer, 1), renderer.Mesh!.Positions[0] + Vector3.UnitY), 0, 1e-5f);
    }

    [Fact]
    public void A_corner_that_is_not_there_is_told_with_its_file()
    {
        var problems = new List<string>();
        test.App.Assets.ProblemFound += x => problems.Add(x.File);
        var root = ModelRoot.CreateModel();
        var mesh = Triangle(root);
        root.UseScene(0).CreateNode("Door").Mesh = mesh;
        // With normals of its own, nothing else would look at the corners while loading.
        mesh.Primitives[0].SetVertexAccessor("NORMAL", Make(root, Corners, DimensionType.VEC3, EncodingType.FLOAT));
        var corners = root.CreateAccessor();
        // Index 7 points past the three corners.
        corners.SetIndexData(root.UseBufferView(new byte[] { 0, 1, 7 }, 0, 3, 0, BufferMode.ELEMENT_ARRAY_BUFFER), 0, 3, IndexEncodingType.UNSIGNED_BYTE);
        mesh.Primitives[0].SetIndexAccessor(corners);
        // Validation is skipped because it would refuse to write this broken model, which is also
        // why the Load helper is not used here.
        root.SaveGLB(Path.Combine(test.Folder, "Gate.glb"), new WriteSettings { Validation = SharpGLTF.Validation.ValidationMode.Skip });
        Assert.Null(test.App.Assets.Load<Template>("Gate"));
        Assert.Equal(["Gate.glb"], problems);
    }

    /// <summary>
    /// Carries the first corner from the mesh into the bone's space and on to the bone's present
    /// place. Skin weights play no part, so a bone can be checked that has no weight on the corner.
    /// </summary>
    static Vector3 Follow(SkinnedRenderer renderer, int bone) =>
        Vector3.Transform(renderer.Mesh!.Positions[0], renderer.BindPoses[bone] * renderer.Bones[bone]!.World);

    static SharpGLTF.Schema2.Mesh Triangle(ModelRoot root, bool skinned = false)
    {
        var mesh = root.CreateMesh("Triangle");
        var part = mesh.CreatePrimitive();
        part.SetVertexAccessor("POSITION", Make(root, Corners, DimensionType.VEC3, EncodingType.FLOAT));
        if (skinned)
        {
            // An int is four bytes, as is one VEC4 of unsigned bytes, so three zeros tie the three
            // corners to joint 0; the weights below give it full weight.
            part.SetVertexAccessor("JOINTS_0", Make(root, new int[3], DimensionType.VEC4, EncodingType.UNSIGNED_BYTE));
            part.SetVertexAccessor("WEIGHTS_0", Make(root, [Vector4.UnitX, Vector4.UnitX, Vector4.UnitX], DimensionType.VEC4, EncodingType.FLOAT));
        }
        return mesh;
    }

    /// <summary>
    /// Copies the values as raw bytes, one T per element, so the size of T must match the format:
    /// 12 bytes for a VEC3 of floats.
    /// </summary>
    static Accessor Make<T>(ModelRoot root, T[] values, DimensionType size, EncodingType kind) where T : unmanaged
    {
        var accessor = root.CreateAccessor();
        var bytes = MemoryMarshal.AsBytes(values.AsSpan()).ToArray();
        accessor.SetVertexData(root.UseBufferView(bytes, 0, bytes.Length, 0, BufferMode.ARRAY_BUFFER), 0, values.Length, new AttributeFormat(size, kind));
        return accessor;
    }

    Template Load(ModelRoot root, string name)
    {
        root.SaveGLB(Path.Combine(test.Folder, name + ".glb"));
        return test.App.Assets.Load<Template>(name)!;
    }
}
