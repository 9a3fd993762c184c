using System.Numerics;

namespace Zelk;

/// <summary>Lays a picture over the ground of a place whose corners are too far apart for its colours. Half grey changes nothing.</summary>
public sealed class GroundDetail : Component
{
    public Texture Picture = null!;

    protected override void OnStart()
    {
        foreach (var ground in SceneObject.GetAllInChildren<MeshRenderer>())
            if (ground.SceneObject.Layer == Layers.Find("Terrain") && ground.Mesh is var mesh && mesh != null)
                Cover(ground, mesh);
    }

    void Cover(MeshRenderer ground, Mesh mesh)
    {
        // What the model brings along places its colours, not this picture.
        var box = mesh.Bounds;
        mesh.Uv = Array.ConvertAll(mesh.Positions, x => new Vector2((x.X - box.Min.X) / box.Size.X, (x.Z - box.Min.Z) / box.Size.Z));
        ground.Values.Set("_MainTex", Picture);
        ground.Values.Set("_Color", new Color(2, 2, 2).ToScreen());
    }
}
