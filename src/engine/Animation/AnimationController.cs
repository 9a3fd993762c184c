namespace Zelk.Engine;

public enum AnimatorParameterKind
{
    Float,
    Int,
    Bool,

    /// <summary>Stays set until a transition uses it.</summary>
    Trigger,
}

public sealed class AnimatorParameter
{
    public string Name { get; set; } = "";

    public AnimatorParameterKind Kind { get; set; }

    /// <summary>The value at the start; 1 is true.</summary>
    public float Value { get; set; }
}

/// <summary>Which clip plays when: states, and the transitions between them that parameters open.</summary>
public sealed class AnimationController : DataAsset
{
    public AnimatorParameter[] Parameters { get; set; } = [];

    public AnimatorLayer[] Layers { get; set; } = [];

    public int FindParameter(string name) => Array.FindIndex(Parameters, x => x.Name == name);

    protected internal override void OnLoaded()
    {
        foreach (var layer in Layers)
            layer.Prepare(this);
    }
}

public sealed class AnimatorLayer
{
    public string Name { get; set; } = "";

    /// <summary>How much the layer covers those before it.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The bone from which on the layer counts; none for the whole body.</summary>
    public string Bone { get; set; } = "";

    public AnimatorState[] States { get; set; } = [];

    /// <summary>Open from every state.</summary>
    public AnimatorTransition[] Always { get; set; } = [];

    /// <summary>Nested machines whose behaviours are told when one of their states is entered from outside.</summary>
    public AnimatorMachine[] Machines { get; set; } = [];

    public int Find(string state)
    {
        // "Machine.State" names a state of a nested machine; the state's own name serves too.
        var own = state[(state.LastIndexOf('.') + 1)..];
        return Array.FindIndex(States, x => x.Name == own);
    }

    internal void Prepare(AnimationController controller)
    {
        foreach (var transition in States.SelectMany(x => x.Transitions).Concat(Always))
            transition.Prepare(controller, this);
    }
}

public sealed class AnimatorMachine
{
    public string Name { get; set; } = "";

    public StateBehaviour[] Behaviours { get; set; } = [];
}

public sealed class AnimatorState
{
    public string Name { get; set; } = "";

    public string Tag { get; set; } = "";

    public string Machine { get; set; } = "";

    public AnimationClip? Clip { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>A parameter that speeds the state up or down.</summary>
    public string SpeedBy { get; set; } = "";

    /// <summary>Clips blended by a parameter instead of the one clip, such as standing, walking and running by speed.</summary>
    public string BlendBy { get; set; } = "";

    public BlendPoint[] Blend { get; set; } = [];

    public AnimatorTransition[] Transitions { get; set; } = [];

    public StateBehaviour[] Behaviours { get; set; } = [];
}

public sealed class BlendPoint
{
    public float At { get; set; }

    public AnimationClip? Clip { get; set; }
}
