namespace Zelk;

/// <summary>Nobody waits for a movement any more once this state is left.</summary>
public sealed class StateSpec : RelayState
{
    protected override void OnExit(Animator animator, int layer)
    {
        if (RelayOf(animator) is var relay && relay != null)
            relay.AnimReady();
    }
}
