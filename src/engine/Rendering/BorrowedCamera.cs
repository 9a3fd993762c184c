namespace Zelk.Engine;

/// <summary>
/// A camera that takes one picture of something else. Set it up as you like; at the end, also after a fault, it
/// gets its view back and things their layers:
/// <code>using (var loan = camera.Borrow()) { camera.Target = picture; loan.ShowOnly(thing); camera.Render(); }</code>
/// </summary>
public sealed class BorrowedCamera : IDisposable
{
    const string Apart = "CustomRT";

    readonly Camera camera;
    readonly CameraView view;
    readonly List<(SceneObject Thing, int Layer)> moved = [];

    internal BorrowedCamera(Camera camera) => (this.camera, view) = (camera, camera.View);

    /// <summary>Leaves out everything but what is shown by an object and those below it; the ground stays clear.</summary>
    public void ShowOnly(SceneObject thing)
    {
        (camera.LayerMask, camera.ClearMode, camera.Background) = (Layers.Mask(Apart), ClearMode.Color, new Color(1, 1, 1, 0));
        foreach (var renderer in thing.GetAllInChildren<Renderer>())
        {
            var at = renderer.SceneObject;
            if (moved.Exists(x => ReferenceEquals(x.Thing, at)))
                continue;
            moved.Add((at, at.Layer));
            at.Layer = Layers.Find(Apart);
        }
    }

    public void Dispose()
    {
        if (camera != null)
            camera.View = view;
        foreach (var (thing, layer) in moved)
            thing.Layer = layer;
        moved.Clear();
    }
}
