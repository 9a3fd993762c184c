using System.Numerics;

namespace Zelk;

/// <summary>A bubble beside the place that something will be thrown at: the chance to hit it.</summary>
public sealed class BthHUD : Component
{
    /// <summary>In units of the interface.</summary>
    static readonly Vector2 Near = new(40, 60);

    static readonly Vector2 Far = new(60, 100);

    readonly TakenPlaces places = new();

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
        SceneObject.Position = new Vector3(at.X, at.Y + FindRoom(at, canvas, camera), 0);
    }

    /// <summary>Plates move on their own.</summary>
    protected override void OnAfterStep() => UpdatePosition();

    /// <summary>How many pixels up there is no plate in the way.</summary>
    float FindRoom(Vector2 at, Canvas canvas, Camera camera)
    {
        if (RectNode.Of(SceneObject) is var rect && rect == null)
            return 0;
        // One pixel, as the camera sees it from a metre away.
        var metres = camera.HeightAt(1) / Screen.Height;
        var (middle, half) = ((at - (Screen.Size / 2)) * metres, rect!.Size * canvas.Scale * metres / 2);
        places.Clear();
        places.AddAll(Game.World.HUD.GetTargetInfoPool.Places);
        return places.Take((middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y)) / metres;
    }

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
