namespace Zelk.Engine;

enum AnimatorCall
{
    Event,
    Enter,
    Update,
    Exit,
    EnterMachine,
}

/// <summary>
/// What an animator has to tell, in the order in which it happened. It is told when the states have settled, so that
/// whoever is told may order the same animator about, move it on or destroy it.
/// </summary>
sealed class AnimatorCalls(Animator animator)
{
    /// <summary>States that send each other on for ever would hold up the game.</summary>
    const int Most = 2000;

    readonly List<Entry> waiting = [];
    bool telling;

    public void Add(ClipEvent e) => waiting.Add(new Entry(AnimatorCall.Event, e, null, default, 0));

    public void Add(AnimatorCall call, StateBehaviour[] to, in AnimatorStateInfo state, int layer)
    {
        foreach (var behaviour in to)
            waiting.Add(new Entry(call, null, behaviour, state, layer));
    }

    public void Tell()
    {
        if (telling)
            return;
        telling = true;
        for (var i = 0; i < waiting.Count && i < Most && !animator.IsDestroyed; i++)
            Tell(waiting[i]);
        waiting.Clear();
        telling = false;
    }

    void Tell(in Entry entry)
    {
        if (entry.Event is not null)
        {
            ClipCalls.Raise(animator.SceneObject, entry.Event);
            return;
        }
        var behaviour = entry.Behaviour!;
        behaviour.State = entry.State;
        try
        {
            switch (entry.Call)
            {
                case AnimatorCall.Enter: behaviour.OnEnter(animator, entry.Layer); break;
                case AnimatorCall.Update: behaviour.OnUpdate(animator, entry.Layer); break;
                case AnimatorCall.Exit: behaviour.OnExit(animator, entry.Layer); break;
                case AnimatorCall.EnterMachine: behaviour.OnEnterMachine(animator, entry.Layer); break;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e, animator);
        }
    }

    readonly record struct Entry(AnimatorCall Call, ClipEvent? Event, StateBehaviour? Behaviour, AnimatorStateInfo State, int Layer);
}
