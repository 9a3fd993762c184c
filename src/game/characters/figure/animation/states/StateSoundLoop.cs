/*
 * On entry starts the loop soundID or, without startSound, ends the running one; on exit ends it
 * if stopOnExitState is set. Both ask IsHeard first, which a subclass may narrow.
 */
namespace Zelk;

/// <summary>Starts or ends a sound that goes on and on.</summary>
public class StateSoundLoop : RelayState
{
    public string soundID = "";
    public bool startSound = true;
    public bool stopOnExitState;

    protected virtual bool IsHeard(CharacterAnimEvent relay) => true;

    protected override void OnEnter(Animator animator, int layer)
    {
        var relay = RelayOf(animator);
        if (relay == null || !IsHeard(relay))
            return;
        // Stopping takes no name, so soundID matters only for a start.
        if (startSound)
            relay.AnimSound(soundID, true);
        else
            relay.StopLoopSound();
    }

    protected override void OnExit(Animator animator, int layer)
    {
        if (stopOnExitState && RelayOf(animator).Exists(out var relay) && IsHeard(relay))
            relay.StopLoopSound();
    }
}
