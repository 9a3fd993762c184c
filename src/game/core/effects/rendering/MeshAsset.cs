namespace Zelk;

/// <summary>The parts that a mesh was cut into, coarse and fine; kept for the tools that made them.</summary>
public sealed class MeshAsset : DataAsset
{
    public string PathToOriginalMesh = "";
    public List<SubMesh> Meshes = [];

    public sealed class SubMesh
    {
        public Mesh? Mesh;
        public float Quality;
        public string Name = "";
        public long OriginalLocalId;
    }
}
