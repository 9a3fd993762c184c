namespace Zelk;

/// <summary>From here on the character turns again, after a StateCharacterPreventRotateBegin.</summary>
public sealed class StateCharacterPreventRotateEnd : RelayState
{
    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.PreventRotation(false);
    }
}
