namespace Zelk.Engine;

public enum AnimatorCulling
{
    Always,

    /// <summary>Off the screen states and events go on, but the bones stand still.</summary>
    SkipBones,
}

/// <summary>
/// Plays a controller on the bones below its object. Orders that name unknown states or parameters do nothing.
/// Switched off it keeps its states, and the bones are free for others to move.
/// </summary>
public sealed partial class Animator : Component
{
    readonly AnimatorCalls calls;

    [NonSerialized]
    LayerPlayer[] layers = [];

    [NonSerialized]
    AnimationController? prepared;

    [NonSerialized]
    AnimatorPose? pose;

    [NonSerialized]
    bool ordered;

    AnimationController? controller;
    AnimationOverrides? overrides;

    public Animator() => calls = new AnimatorCalls(this);

    public AnimationController? Controller
    {
        get => controller;
        set
        {
            controller = value;
            overrides = null;
        }
    }

    /// <summary>Other clips for this animator alone; brings its own controller along if it names one.</summary>
    public AnimationOverrides? Overrides
    {
        get => overrides;
        set
        {
            overrides = value;
            if (value != null && value.Controller != null)
                controller = value.Controller;
        }
    }

    public float Speed { get; set; } = 1;

    public AnimatorCulling Culling { get; set; }

    /// <summary>Goes on while the game is paused. Always so for what belongs to the interface.</summary>
    public bool RealTime { get; set; }

    internal AnimatorPose Pose => pose ??= new AnimatorPose(SceneObject);

    internal AnimatorCalls Calls => calls;

    /// <summary>Moves states, events and bones on by some seconds now.</summary>
    public void Advance(float seconds)
    {
        if (!Prepare())
            return;
        for (var i = 0; i < layers.Length; i++)
            layers[i].Step(this, seconds);
        Show();
        calls.Tell();
    }

    /// <summary>Standing still it takes no steps, yet whoever is told to lie down lies down.</summary>
    internal void ShowOrders()
    {
        if (ordered && Prepare())
            Show();
    }

    /// <summary>Finds the bones anew, after models below were exchanged.</summary>
    public void Rebind()
    {
        pose = null;
        if (prepared != null)
            Pose.Expect(prepared);
    }

    internal AnimationClip? Replace(AnimationClip? clip) => overrides == null ? clip : overrides.Replace(clip);

    protected internal override void OnEnable()
    {
        if (SceneObject.GetInParents<Canvas>() is not null)
            RealTime = true;
        Prepare();
        App.Current.Get<Animators>().Add(this);
    }

    protected internal override void OnDisable() => App.Current.Get<Animators>().Remove(this);

    void Show()
    {
        ordered = false;
        if (Culling == AnimatorCulling.Always || IsSeen())
            Pose.Show(this, layers);
    }

    bool IsSeen()
    {
        foreach (var camera in App.Current.Get<Stage>().Cameras)
            if (camera.Sees(Bounds.Around(Position, new System.Numerics.Vector3(8))))
                return true;
        return false;
    }

    /// <summary>Makes the players of a controller that is new to this animator, keeping the parameters both have.</summary>
    bool Prepare()
    {
        if (controller == null)
            return false;
        if (ReferenceEquals(prepared, controller))
            return true;
        KeepValues(prepared, controller);
        prepared = controller;
        layers = [.. controller.Layers.Select((x, i) => new LayerPlayer(x, i))];
        Pose.Expect(controller);
        foreach (var layer in layers)
            if (layer.Layer.States.Length > 0)
                layer.Go(this, 0, 0, 0);
        return true;
    }
}
