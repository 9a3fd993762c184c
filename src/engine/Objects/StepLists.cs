/*
 * Takes a component from its first start to its frame steps. Add queues one that has not started
 * and sends a started one straight to the step lists; RunStarts empties the queue and passes on
 * those still running after their Start hook.
 */
namespace Zelk.Engine;

/// <summary>The components that want starts and frame steps, each list in the order of creation.</summary>
sealed class StepLists
{
    readonly List<Component> starts = [];
    readonly StepList steps = new(Hook.Step);
    readonly StepList after = new(Hook.AfterStep);

    public void Add(Component component)
    {
        if (component.State.HasFlag(ComponentState.Started))
            AddSteps(component);
        else if (!component.State.HasFlag(ComponentState.WaitsForStart))
        {
            component.State |= ComponentState.WaitsForStart;
            starts.Add(component);
        }
    }

    public void Remove(Component component)
    {
        // One that has not started is in no step list. It may stay queued, and Start passes over
        // it if it is inactive by then.
        if (!component.State.HasFlag(ComponentState.Started))
            return;
        var kind = ComponentKind.Of(component);
        if (kind.Steps)
            steps.Remove(component);
        if (kind.StepsAfter)
            after.Remove(component);
    }

    /// <summary>Runs all waiting starts, also those that arise meanwhile.</summary>
    public void RunStarts()
    {
        var from = 0;
        while (from < starts.Count)
        {
            // Each round sorts only what is waiting now. If three wait and one of them adds a
            // fourth, the fourth forms the next round, from 3 to 4.
            var to = starts.Count;
            ComponentKind.SortByOrder(starts, from, to);
            for (; from < to; from++)
                Start(starts[from]);
        }
        starts.Clear();
    }

    public void RunSteps() => steps.Run();

    public void RunAfterSteps() => after.Run();

    void Start(Component component)
    {
        // Cleared even if the start is skipped, so that a later Add can queue the component again.
        component.State &= ~ComponentState.WaitsForStart;
        if (!component.IsActive || component.State.HasFlag(ComponentState.Started))
            return;
        component.State |= ComponentState.Started;
        Lifecycle.Call(component, Hook.Start);
        // The Start hook may have switched the component off, and then it must not get steps.
        if (component.State.HasFlag(ComponentState.Running))
            AddSteps(component);
    }

    void AddSteps(Component component)
    {
        var kind = ComponentKind.Of(component);
        if (kind.Steps)
            steps.Add(component);
        if (kind.StepsAfter)
            after.Add(component);
    }
}
