using System.Numerics;

namespace Zelk;

/// <summary>A bubble beside the place that something will be thrown at: the chance to hit it.</summary>
public sealed class BthHUD : Component
{
    /// <summary>In units of the interface.</summary>
    static readonly Vector2 Near = new(40, 60);

    static readonly Vector2 Far = new(60, 100);

    readonly FreeArea free = new();

    LocalizationTextSelector? _text;

    [NonSerialized]
    Vector3 _target;

    [NonSerialized]
    Vector2 _shift;

    /// <param name="track">The place stays in the middle of the view, which leaves less room.</param>
    public void Show(Vector3 target, string text, bool track)
    {
        SceneObject.SetActive(true);
        (_target, _shift) = (target, track ? Near : Far);
        if (_text != null && _text.Text.Exists(out var label))
            label.Text = text.TrimEnd();
        UpdatePosition();
    }

    public void Hide() => SceneObject.SetActive(false);

    public void UpdatePosition()
    {
        var (camera, canvas) = (Camera.Main, Canvas.Of(SceneObject));
        if (camera == null || canvas == null)
            return;
        var place = camera.WorldToScreen(_target);
        var at = new Vector2(place.X, place.Y) + (_shift * canvas.Scale);
        if (RectNode.Of(SceneObject).Exists(out var rect))
        {
            free.Begin(camera);
            Game.World.HUD.GetTargetInfoPool.TakePlaces(free);
            at = free.Near(at, rect.Size * canvas.Scale / 2, 0);
        }
        SceneObject.Position = new Vector3(at, 0);
    }

    /// <summary>Plates move on their own.</summary>
    protected override void OnAfterStep() => UpdatePosition();

    protected override void OnEnable()
    {
        if (Game.World != null && Game.World.cameraControl.Exists(out var camera))
            camera.OnViewChanged.Add(UpdatePosition);
    }

    protected override void OnDisable()
    {
        if (Game.World != null && Game.World.cameraControl.Exists(out var camera))
            camera.OnViewChanged.Remove(UpdatePosition);
    }
}
