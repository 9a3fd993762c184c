namespace Zelk;

/// <summary>Allows or forbids the head to turn to things while the state plays.</summary>
public sealed class HeadLookOverride : RelayState
{
    public bool state;

    protected override void OnEnter(Animator animator, int layer) => Tell(animator, state);

    protected override void OnExit(Animator animator, int layer) => Tell(animator, !state);

    static void Tell(Animator animator, bool value)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.HeadLookState(value);
    }
}
