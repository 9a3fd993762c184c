namespace Zelk;

public sealed class StateCharacterPreventRotateEnd : RelayState
{
    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator) is var relay && relay != null)
            relay.PreventRotation(false);
    }
}
