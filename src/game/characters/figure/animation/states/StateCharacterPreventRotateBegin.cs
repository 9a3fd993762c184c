namespace Zelk;

/// <summary>From here on the movement itself turns the body.</summary>
public sealed class StateCharacterPreventRotateBegin : RelayState
{
    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.PreventRotation(true);
    }
}
