/*
 * Tells the character once per stay that it is ready, as a rule on entry. animRdy remembers that
 * this was done; if it is still unset, OnUpdate makes up for it on the first step that finds a
 * relay.
 */
namespace Zelk;

/// <summary>At rest: whatever movement was waited for is over.</summary>
public sealed class StateIdle : RelayState
{
    [NonSerialized]
    bool animRdy;

    protected override void OnEnter(Animator animator, int layer)
    {
        var relay = RelayOf(animator);
        if (relay == null)
        {
            Log.Detail("!");
            return;
        }
        animRdy = true;
        relay.AnimReady();
        if (!relay.randomIdle)
            return;
        // Spent here, so later idles begin at their start until randomIdle is set again.
        relay.randomIdle = false;
        animator.Advance(Rand.Range(0, State.Length));
    }

    protected override void OnUpdate(Animator animator, int layer)
    {
        var relay = animRdy ? null : RelayOf(animator);
        if (relay == null)
            return;
        animRdy = true;
        relay.AnimReady();
        Log.Detail("Anim Hotfix apply");
    }

    protected override void OnExit(Animator animator, int layer) => animRdy = false;
}
