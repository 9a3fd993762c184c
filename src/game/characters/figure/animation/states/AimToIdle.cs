namespace Zelk;

/// <summary>On the way from a fighting stance to rest, which whoever has something to do cuts short.</summary>
public sealed class AimToIdle : RelayState
{
    [NonSerialized]
    bool state = true;

    protected override void OnEnter(Animator animator, int layer)
    {
        state = true;
        animator.ResetTrigger("BattleOut");
        if (RelayOf(animator).Exists(out var relay))
            relay.AnimReady();
    }

    protected override void OnUpdate(Animator animator, int layer)
    {
        var relay = RelayOf(animator);
        if (!state || relay == null || !relay.HasAnyAction)
            return;
        state = false;
        animator.SetTrigger("StopAnimation");
    }

    protected override void OnExit(Animator animator, int layer) => animator.ResetTrigger("StopAnimation");
}
