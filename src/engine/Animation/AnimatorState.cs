namespace Zelk.Engine;

public sealed class AnimatorState
{
    public string Name { get; set; } = "";

    public string Tag { get; set; } = "";

    /// <summary>The nested machine it belongs to.</summary>
    public string Machine { get; set; } = "";

    /// <summary>Without one the state moves nothing, and layers below show through.</summary>
    public AnimationClip? Clip { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>A parameter that speeds the state up or down.</summary>
    public string SpeedBy { get; set; } = "";

    /// <summary>Clips blended by a parameter instead of the one clip, such as standing, walking and running by speed.</summary>
    public string BlendBy { get; set; } = "";

    /// <summary>Outside the range of its points the blend plays slower or faster, so that feet keep to the ground at any speed.</summary>
    public bool KeepPace { get; set; }

    /// <summary>By rising value.</summary>
    public BlendPoint[] Blend { get; set; } = [];

    /// <summary>Layer-wide transitions don't lead out of it: the dead stay down.</summary>
    public bool Final { get; set; }

    public AnimatorTransition[] Transitions { get; set; } = [];

    public StateBehaviour[] Behaviours { get; set; } = [];

    [field: NonSerialized]
    internal int SpeedParameter { get; private set; } = -1;

    [field: NonSerialized]
    internal int BlendParameter { get; private set; } = -1;

    /// <summary>All ways out, in the order in which they are tried.</summary>
    [field: NonSerialized]
    internal AnimatorTransition[] Ways { get; private set; } = [];

    internal bool IsEmpty => Clip == null && Blend.Length == 0;

    internal void Prepare(AnimationController controller, AnimatorMachine? machine)
    {
        SpeedParameter = controller.FindParameter(SpeedBy);
        BlendParameter = controller.FindParameter(BlendBy);
        Ways = machine is null ? Transitions : [.. Transitions, .. machine.Transitions];
    }
}

public sealed class BlendPoint
{
    public float At { get; set; }

    public AnimationClip? Clip { get; set; }
}
