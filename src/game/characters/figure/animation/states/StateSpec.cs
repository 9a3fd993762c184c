namespace Zelk;

/// <summary>Nobody waits for a movement while this state plays. For controllers of add-ons.</summary>
public sealed class StateSpec : RelayState
{
    protected override void OnUpdate(Animator animator, int layer)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.AnimReady();
    }
}
