using System.Numerics;

namespace Zelk.Engine;

/// <summary>An eye in the scene. Cameras draw in their order, each over the last.</summary>
public sealed partial class Camera : Component
{
    public const string MainTag = "MainCamera";

    float? aspect;
    int order;

    /// <summary>The first active camera tagged "MainCamera"; there may be none.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in App.Current.Get<Stage>().Cameras)
                if (camera.SceneObject.Tag == MainTag)
                    return camera;
            return null;
        }
    }

    public bool Orthographic { get; set; }

    /// <summary>Half the height of an orthographic view, in units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>From the bottom of the view to its top, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    public int LayerMask { get; set; } = -1;

    /// <summary>Kept only: things of the world get no pointer events.</summary>
    public int EventMask { get; set; } = -1;

    public ClearMode ClearMode { get; set; } = ClearMode.Sky;

    public Color Background { get; set; } = new(0.19f, 0.3f, 0.47f, 0);

    /// <summary>The window, when there is none.</summary>
    public RenderTarget? Target { get; set; }

    public int Order
    {
        get => order;
        set
        {
            if (order == value)
                return;
            order = value;
            if (State.HasFlag(ComponentState.Running))
            {
                OnDisable();
                OnEnable();
            }
        }
    }

    public Vector2 PixelSize => Target == null ? App.Current.Host.ScreenSize : new Vector2(Target.Width, Target.Height);

    /// <summary>Width over height; follows the screen or target until set, and again after setting 0.</summary>
    public float Aspect
    {
        get => aspect ?? (PixelSize.Y > 0 ? PixelSize.X / PixelSize.Y : 1);
        set => aspect = value > 0 ? value : null;
    }

    /// <summary>All that <see cref="Borrow"/> gives back.</summary>
    internal CameraView View
    {
        get => new(Target, LayerMask, ClearMode, Background, SceneObject.LocalPosition, SceneObject.LocalRotation, (Orthographic, OrthographicSize), FieldOfView, (Near, Far), aspect);
        set
        {
            (Target, LayerMask, ClearMode, Background) = (value.Target, value.LayerMask, value.ClearMode, value.Background);
            (SceneObject.LocalPosition, SceneObject.LocalRotation) = (value.Position, value.Rotation);
            (Orthographic, OrthographicSize) = value.Orthographic;
            (FieldOfView, (Near, Far), aspect) = (value.FieldOfView, value.Depth, value.Aspect);
        }
    }

    /// <summary>Draws now, whether or not the camera is enabled.</summary>
    public void Render() => App.Current.Get<Stage>().Render(this);

    /// <summary>
    /// Draws once more what the window just showed through this camera, without the interface. False when that was
    /// something else than the open world, or lay under an effect: then only <see cref="Render"/> helps.
    /// </summary>
    public bool Repeat(RenderTarget into) => App.Current.Get<Stage>().Device?.Repeat(this, into) == true;

    /// <summary>Lets the camera show something else until the result is disposed.</summary>
    public BorrowedCamera Borrow() => new(this);

    protected internal override void OnEnable()
    {
        var cameras = App.Current.Get<Stage>().Cameras;
        var at = cameras.Count;
        while (at > 0 && cameras[at - 1].Order > Order)
            at--;
        cameras.Insert(at, this);
    }

    protected internal override void OnDisable() => App.Current.Get<Stage>().Cameras.Remove(this);
}
