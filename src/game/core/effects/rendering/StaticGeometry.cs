using System.Numerics;

namespace Zelk;

/// <summary>Shows many standing things that share few meshes, without an object for each. No level has one yet: it waits for authors.</summary>
public sealed class StaticGeometry : Component
{
    public Batch[] batches = [];

    /// <summary>Where its light is taken from.</summary>
    [NonSerialized]
    ReflectionProbe? _anchorProbe;

    protected override void OnStart() => _anchorProbe = Game.World.Weather.probe;

    protected override void OnStep()
    {
        var control = Game.World.cameraControl;
        var camera = control == null ? null : control.Get<Camera>();
        if (batches.Length == 0 || camera == null)
            return;
        var (layer, view) = (Layers.Find("Level"), camera.Frustum);
        foreach (var batch in batches)
        {
            if (batch.mesh == null || batch.material == null || batch.items.Length == 0 || !view.Meets(batch.bounds))
                continue;
            foreach (var item in batch.items)
                if (batch.items.Length == 1 || view.Meets(item.bounds))
                    Graphics.Draw(batch.mesh, item.matrix, batch.material, layer, batch.meshIndex, camera);
        }
    }

    public sealed class Batch
    {
        public Mesh? mesh;

        /// <summary>Which part of the mesh.</summary>
        public int meshIndex;

        public Material? material;

        /// <summary>Around all items.</summary>
        public Bounds bounds;

        public BatchItem[] items = [];
    }

    public sealed class BatchItem
    {
        public Bounds bounds;
        public Matrix4x4 matrix = Matrix4x4.Identity;
    }
}
