using SharpGLTF.Schema2;

namespace Zelk.Engine;

/// <summary>A model with its meshes in the engine's form: the slow part of loading.</summary>
sealed class ModelData
{
    public ModelData(ModelRoot root)
    {
        Root = root;
        foreach (var mesh in root.LogicalMeshes)
            Meshes[mesh] = MeshReader.Read(mesh);
        foreach (var node in root.LogicalNodes)
            if (node is { Mesh: not null, Skin: not null })
                Meshes[node.Mesh].BindPoses = MeshReader.BindPoses(node.Skin);
    }

    public ModelRoot Root { get; }

    public Dictionary<SharpGLTF.Schema2.Mesh, Mesh> Meshes { get; } = [];
}
