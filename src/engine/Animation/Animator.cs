namespace Zelk.Engine;

public enum AnimatorCulling
{
    Always,

    /// <summary>Off the screen states and events go on, but the bones stand still.</summary>
    SkipBones,
}

/// <summary>Plays a controller on the bones below its object. Orders that name unknown states or parameters do nothing.</summary>
public sealed partial class Animator : Component
{
    LayerPlayer[] layers = [];
    bool[][] masks = [];
    BonePose[] pose = [];
    BonePose[] layerPose = [];
    BonePose[] spare = [];
    BonePose[] second = [];
    Rig? rig;
    AnimationController? controller;
    AnimationController? prepared;
    AnimationOverrides? overrides;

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

    /// <summary>Goes on while the game is paused, as the interface does.</summary>
    public bool RealTime { get; set; }

    internal Rig Rig => rig ??= new Rig(SceneObject);

    internal BonePose[] LastPose => pose;

    internal AnimationClip? Replace(AnimationClip? clip) => overrides == null ? clip : overrides.Replace(clip);

    protected internal override void OnEnable()
    {
        Prepare();
        App.Current.Get<Animators>().Add(this);
    }

    protected internal override void OnDisable() => App.Current.Get<Animators>().Remove(this);

    /// <summary>Moves states, events and bones on by some seconds now.</summary>
    public void Advance(float seconds)
    {
        if (!Prepare())
            return;
        foreach (var layer in layers)
            layer.Step(this, seconds);
        if (!IsDestroyed && (Culling == AnimatorCulling.Always || IsSeen()))
            ShowPose();
    }

    /// <summary>Finds the bones anew, after models below were exchanged.</summary>
    public void Rebind() => rig = null;

    void ShowPose()
    {
        var bones = Rig.Rest.Length;
        if (pose.Length != bones)
            (pose, layerPose, spare, second) = (new BonePose[bones], new BonePose[bones], new BonePose[bones], new BonePose[bones]);
        Rig.Rest.CopyTo(pose, 0);
        for (var i = 0; i < layers.Length; i++)
        {
            if (i == 0)
            {
                layers[0].Sample(this, pose, spare, second);
                continue;
            }
            var weight = layers[i].Layer.Weight;
            if (weight <= 0 || layers[i].Current.State is not { } state || (state.Clip == null && state.Blend.Length == 0))
                continue;
            pose.CopyTo(layerPose, 0);
            layers[i].Sample(this, layerPose, spare, second);
            BonePose.Blend(pose, layerPose, weight);
            for (var bone = 0; bone < bones; bone++)
                if (masks[i][bone])
                    pose[bone] = layerPose[bone];
        }
        Rig.Apply(pose);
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
        masks = [.. controller.Layers.Select(x => Rig.Below(x.Bone))];
        layers = [.. controller.Layers.Select((layer, i) => new LayerPlayer(layer, i,
            [.. layer.States.Select(x => Own(x.Behaviours))], layer.Machines.ToDictionary(x => x.Name, x => Own(x.Behaviours))))];
        foreach (var layer in layers)
            if (layer.Layer.States.Length > 0)
                layer.Go(this, 0, 0, 0);
        return true;
    }

    static StateBehaviour[] Own(StateBehaviour[] written) => [.. written.Select(x => (StateBehaviour)x.Copy())];
}
