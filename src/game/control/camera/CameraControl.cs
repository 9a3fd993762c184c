using System.Numerics;

namespace Zelk;

/// <summary>
/// The camera of the game. It circles a pivot at a distance, follows whoever matters, and steps after everything
/// else, so that it looks at final poses.
/// </summary>
public sealed partial class CameraControl : Component
{
    /// <summary>Pitch in isometric mode.</summary>
    public const float ISOMETRIC_POSITION_X = 45;

    /// <summary>What isometric mode adds to the yaw on touch screens.</summary>
    public const float ISOMETRIC_POSITION_Y = 35.364f;

    const float FirstPitch = 60;
    const float LeastDistance = 0.05f;

    /// <summary>Set by cut-scenes: only the moves they ask for happen.</summary>
    [NonSerialized]
    public bool cinematicMode;

    [NonSerialized]
    public bool MainMenuMode;

    /// <summary>The point that the camera looks at.</summary>
    public SceneObject? m_CameraPivot;

    public float _distance = 5;

    public float distanceMin = 15;
    public float distanceMax = 30;
    public float distancePhoneMin = 10;
    public float distancePhoneMax = 30;

    /// <summary>Degrees for a unit of the mouse or a stick.</summary>
    public float mouseSpeed = 8;

    /// <summary>Units for a notch of the wheel, which counts a tenth.</summary>
    public float mouseScroll = 15;

    /// <summary>Seconds in which a turn settles, and in which the distance does.</summary>
    public float mouseSmoothingFactor = 0.08f;

    public float camDistanceSpeed = 0.7f;

    public bool invertRotation;
    public bool isometric;

    public float mouseYMin = 45;
    public float mouseYMax = 89.5f;

    [NonSerialized]
    Camera? _camera;

    [NonSerialized]
    Vector3 desiredPosition;

    [NonSerialized]
    float desiredDistance;

    [NonSerialized]
    float lastDistance;

    [NonSerialized]
    float distanceVel;

    /// <summary>The yaw that is wanted.</summary>
    [NonSerialized]
    float mouseX;

    /// <summary>The yaw that is shown, on its way there.</summary>
    [NonSerialized]
    float mouseXSmooth;

    [NonSerialized]
    float mouseXVel;

    /// <summary>The pitch that is wanted.</summary>
    [NonSerialized]
    float mouseY = FirstPitch;

    /// <summary>The pitch that is shown.</summary>
    [NonSerialized]
    float mouseYSmooth = FirstPitch;

    [NonSerialized]
    float mouseYVel;

    [NonSerialized]
    float _actualDistanceMin;

    [NonSerialized]
    float _actualDistanceMax;

    [NonSerialized]
    bool _worldViewMode;

    [NonSerialized]
    (Vector3 Position, Quaternion Rotation) _prev = (Vector3.Zero, Quaternion.Identity);

    /// <summary>The last enabled camera.</summary>
    public static CameraControl? Instance { get; private set; }

    /// <summary>The player looks at the map of the world.</summary>
    public static bool InWorldView => Game.World.cameraControl.Exists(out var camera) && camera.WorldViewMode;

    public static bool InMainMenu => Game.World.cameraControl.Exists(out var camera) && camera.MainMenuMode;

    /// <summary>Raised after a frame in which the camera moved or turned.</summary>
    public EventList OnViewChanged { get; } = new();

    /// <summary>Where the pivot is.</summary>
    public new Vector3 Position
    {
        get => GetLookAtPostion();
        set
        {
            if (m_CameraPivot != null)
                m_CameraPivot.Position = value;
        }
    }

    /// <summary>The yaw. Setting it brings the pitch back to the usual one.</summary>
    public float Rotation
    {
        get => mouseX;
        set => SetOrientX(value);
    }

    /// <summary>The distance the camera is heading for; set, it is there at once.</summary>
    public float Distance
    {
        get => desiredDistance;
        set => _distance = desiredDistance = lastDistance = value;
    }

    /// <summary>Looks straight down on the whole level.</summary>
    public bool WorldViewMode
    {
        get => _worldViewMode;
        set
        {
            _worldViewMode = value;
            Game.World.HUD.EnablePlayerPathVisualizer(value);
        }
    }

    public Vector3 LookDirection => GetLookAtPostion() - SceneObject.Position;

    public bool IsHandlingInput => false;

    public Vector3 GetLookAtPostion() => m_CameraPivot == null ? SceneObject.Position : m_CameraPivot.Position;

    public float GetDistance() => _distance;

    public AudioListener? GetAudioListener() => _auioListener;

    /// <summary>Which way the camera looks, whatever its pitch.</summary>
    public Quaternion GetOrient()
    {
        var way = LookDirection with { Y = 0 };
        return way.LengthSquared() <= 1e-4f ? Quaternion.Identity : Rotations.Look(way);
    }

    public void SetOrientX(float x)
    {
        mouseX = x;
        if (isometric)
        {
            mouseY = mouseYSmooth = _worldViewMode ? 90 : ISOMETRIC_POSITION_X;
            return;
        }
        mouseXSmooth = x;
        mouseY = mouseYSmooth = FirstPitch;
    }

    /// <summary>Moves the pivot and keeps its height.</summary>
    public void SetPosition(Vector3 pos) => Position = pos with { Y = Position.Y };

    /// <summary>Looks there in this very frame.</summary>
    public void SetPositionImmediate(Vector3 pos)
    {
        Position = _view = pos;
        FindDesiredPosition();
        Place();
    }

    /// <summary>Width and height of the view at a depth.</summary>
    public Vector2 GetFrustumBoundsAtDepth(float dist)
    {
        if (_camera == null)
            return Vector2.Zero;
        var height = _camera.HeightAt(dist);
        return new Vector2(height * _camera.Aspect, height);
    }

    /// <summary>The nearest place above the level's grid.</summary>
    public static Vector3 CheckBounds(Vector3 p)
    {
        var grid = Pathfinder.Instance;
        return grid == null ? p : new Vector3(
            Maths.Clamp(p.X, 0, Pathfinder.CellSize * grid.Width),
            p.Y,
            Maths.Clamp(p.Z, 0, Pathfinder.CellSize * grid.Height));
    }

    protected override void OnEnable()
    {
        _first = true;
        GlobalEvents.AddListener<LevelLoaded>(OnLevelLoaded);
        GlobalEvents.AddListener<PrepareNextLevel>(OnNextLevel);
        Instance = this;
    }

    protected override void OnDisable()
    {
        GlobalEvents.RemoveListener<LevelLoaded>(OnLevelLoaded);
        GlobalEvents.RemoveListener<PrepareNextLevel>(OnNextLevel);
        SaveDistance();
    }

    protected override void OnStart()
    {
        desiredDistance = lastDistance = _distance;
        _view = Position;
        if (Game.World != null)
            Game.World.cameraControl = this;
        if (Screen.FullScreen)
            Cursor.Lock = CursorLock.Confined;
        _postProcess = Get<PostProcess>();
        _camera = Get<Camera>();
        LoadPrefs();
        UpdateViewMode(isometric);
        UpdateActualDistance();
        SetupGestures();
    }

    protected override void OnDestroy() => ForgetGestures();

    protected override void OnFocus(bool focused) => _hasFocus = focused;

    protected override void OnAfterStep()
    {
        UpdatePosition();
        var pose = (SceneObject.Position, SceneObject.Rotation);
        if (pose == _prev)
            return;
        _prev = pose;
        OnViewChanged.Raise();
    }
}
