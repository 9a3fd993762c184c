namespace Zelk;

/// <summary>Covers the whole view from as far away as the camera sees, with a picture that knows how far everything is.</summary>
public abstract class ScreenSpaceEffect : Component
{
    static readonly Mesh page = new()
    {
        Positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        Triangles = [0, 1, 2, 0, 2, 3],
    };

    [NonSerialized]
    MeshRenderer _ren = null!;

    [NonSerialized]
    bool _visible;

    public bool IsSeen => _ren.IsVisible;

    protected abstract string Shader { get; }

    public void SetVisible(bool visible) => _visible = visible;

    public virtual void UpdateMaterial(Material m)
    {
    }

    protected override void OnCreate()
    {
        _ren = SceneObject.GetOrAdd<MeshRenderer>();
        (_ren.Mesh, _ren.Material, _ren.Shadows, _ren.Enabled) = (page, new Material(Shader), ShadowMode.Off, false);
    }

    /// <summary>Whether there is anything to show: a page over the whole view costs a tenth of a frame.</summary>
    protected virtual bool IsNeeded(Camera camera) => true;

    protected override void OnAfterStep()
    {
        var camera = Camera.Main;
        _ren.Enabled = _visible && (camera == null || IsNeeded(camera));
        if (!_ren.Enabled || camera == null)
            return;
        var far = camera.Far - 0.1f;
        var height = camera.HeightAt(far);
        SceneObject.Place(camera.Position + (camera.SceneObject.Forward * far), camera.SceneObject.Rotation);
        var parent = SceneObject.Parent.Exists(out var above) ? above.LocalScale : System.Numerics.Vector3.One;
        SceneObject.LocalScale = new(height * camera.Aspect / parent.X, height / parent.Y, 0);
        UpdateMaterial(_ren.Material!);
    }
}
