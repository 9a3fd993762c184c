namespace Zelk;

/// <summary>A pose that a script chose: what follows it begins at its start. For controllers of add-ons.</summary>
public sealed class StatePose : RelayState
{
    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.randomIdle = false;
        else
            Log.Detail("!");
    }
}
