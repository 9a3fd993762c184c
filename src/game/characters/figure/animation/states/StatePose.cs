namespace Zelk;

/// <summary>A pose that a script chose: what follows it begins at its start. For controllers of add-ons.</summary>
public sealed class StatePose : RelayState
{
    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator) is var relay && relay != null)
            relay.randomIdle = false;
        else
            Log.Detail("!");
    }
}
