namespace Zelk;

/// <summary>Makes one surface of all that a mesh consists of, so that one material covers it.</summary>
public sealed class SubmeshCombiner : Component
{
    MeshRenderer? _filter;

    protected override void OnCreate()
    {
        var mesh = _filter == null ? null : _filter.Mesh;
        if (mesh == null || mesh.Submeshes.Length < 2)
            return;
        // Others may show the same mesh.
        _filter!.Mesh = new Mesh
        {
            Name = mesh.Name,
            Positions = mesh.Positions,
            Normals = mesh.Normals,
            Colors = mesh.Colors,
            Uv = mesh.Uv,
            Triangles = [.. mesh.Submeshes.SelectMany(static x => x)],
        };
    }
}
