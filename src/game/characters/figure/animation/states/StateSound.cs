namespace Zelk;

/// <summary>Begins with a sound of the body's own list.</summary>
public sealed class StateSound : RelayState
{
    public string soundID = "";

    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator) is var relay && relay != null)
            relay.AnimSound(soundID, false);
    }
}
