namespace Zelk.Engine;

/// <summary>States of which one plays at a time. Later layers cover earlier ones, wholly or from one bone on.</summary>
public sealed class AnimatorLayer
{
    public string Name { get; set; } = "";

    /// <summary>How much the layer covers those before it.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The bone from which on the layer counts; none for the whole body.</summary>
    public string Bone { get; set; } = "";

    /// <summary>The first one plays at the start.</summary>
    public AnimatorState[] States { get; set; } = [];

    /// <summary>Open from every state.</summary>
    public AnimatorTransition[] Always { get; set; } = [];

    public AnimatorMachine[] Machines { get; set; } = [];

    /// <summary>A state's place by its name or by "Machine.State"; a machine's name means its first state. -1 for none.</summary>
    public int Find(string state)
    {
        var own = state.AsSpan(state.LastIndexOf('.') + 1);
        for (var i = 0; i < States.Length; i++)
            if (own.SequenceEqual(States[i].Name))
                return i;
        for (var i = 0; i < States.Length; i++)
            if (States[i].Machine.Length > 0 && States[i].Machine == state)
                return i;
        return -1;
    }

    IEnumerable<AnimatorTransition> Transitions => States.SelectMany(x => x.Transitions).Concat(Machines.SelectMany(x => x.Transitions)).Concat(Always);

    internal IEnumerable<string> FindFaults(AnimationController controller)
    {
        foreach (var transition in Transitions)
            foreach (var fault in transition.FindFaults(controller, this))
                yield return fault;
        foreach (var state in States)
        {
            if (state.Machine.Length > 0 && MachineOf(state) is null)
                yield return $"the state '{state.Name}' belongs to a machine '{state.Machine}', which the layer does not have";
            foreach (var parameter in (string[])[state.BlendBy, state.SpeedBy])
                if (parameter.Length > 0 && controller.FindParameter(parameter) < 0)
                    yield return $"the state '{state.Name}' follows a parameter '{parameter}', which does not exist";
        }
    }

    internal AnimatorMachine? MachineOf(AnimatorState state)
    {
        foreach (var machine in Machines)
            if (machine.Name == state.Machine)
                return machine;
        return null;
    }

    internal void Prepare(AnimationController controller)
    {
        foreach (var transition in Transitions)
            transition.Prepare(controller, this);
        foreach (var state in States)
            state.Prepare(controller, MachineOf(state));
    }
}

/// <summary>States that belong together, such as all attacks.</summary>
public sealed class AnimatorMachine
{
    public string Name { get; set; } = "";

    /// <summary>Open from each of its states, after the state's own.</summary>
    public AnimatorTransition[] Transitions { get; set; } = [];

    /// <summary>Told when one of its states is entered from outside.</summary>
    public StateBehaviour[] Behaviours { get; set; } = [];
}
