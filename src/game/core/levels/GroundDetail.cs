using System.Numerics;

namespace Zelk;

/// <summary>Lays a picture over the ground of a place whose corners are too far apart for its colours. Half grey changes nothing.</summary>
public sealed class GroundDetail : Component
{
    public Texture Picture = null!;

    /// <summary>Metres from the ground's middle to the picture's edge, beyond which there is none; 0 covers all.</summary>
    public float Reach;

    protected override void OnStart()
    {
        foreach (var ground in SceneObject.GetAllInChildren<MeshRenderer>())
            if (ground.SceneObject.Layer == Layers.Find("Terrain") && ground.Mesh.Exists(out var mesh))
                Cover(ground, mesh);
    }

    void Cover(MeshRenderer ground, Mesh mesh)
    {
        var box = Reach > 0 ? new Bounds(new Vector3(-Reach), new Vector3(Reach)) : mesh.Bounds;
        ground.Values.Set("_MainTex", Picture);
        // The mesh itself stays as it is: others show it too.
        ground.Values.Set("_Cover", new Vector4(1 / box.Size.X, 1 / box.Size.Z, -box.Min.X / box.Size.X, -box.Min.Z / box.Size.Z));
        ground.Values.Set("_Color", new Color(2, 2, 2).ToScreen());
    }
}
