namespace Zelk;

/// <summary>Begins with a sound of the body's own list.</summary>
public sealed class StateSound : RelayState
{
    public string soundID = "";

    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.AnimSound(soundID, false);
    }
}
