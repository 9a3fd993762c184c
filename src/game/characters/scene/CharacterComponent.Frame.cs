/*
 * Runs a character's frame in a fixed order: spawning if still due, the ragdoll, death or idling,
 * then attack, blood, controller, action, movement and animator. Nothing happens before _isInited
 * is set. OnAfterStep moves the gaze of the living once the step is done.
 */
using Zelk.Input;

namespace Zelk;

public sealed partial class CharacterComponent
{
    // Runs for everybody in every frame, and allocates nothing.
    protected override void OnStep()
    {
        if (!_isInited)
            return;
        if (!_spawn)
            Spawn();
        _ragdoll?.Simulate();
        // Somebody who IsDead while _dead is still unset gets the fall started here, with no
        // attacker to name.
        if (IsDead && !_dead)
            Dead(null, regularKillMode);
        else
            UpdateRandomIdle();
        UpdateWaitAttack();
        UpdateBloodBlob();
        Controller?.Update();
        UpdateAction();
        UpdateMovement();
        UpdateAnimState();
        UpdateTargetInfo();
    }

    protected override void OnAfterStep()
    {
        // The dead look nowhere, and their bones fall.
        if (!_dead)
            Gaze.Update();
    }

    void UpdateAction()
    {
        if (_action is null)
            return;
        _action.Update();
        if (InputManager.InputType == InputType.KeyMouse || !IsMoving || !InputManager.GetKeyDown(InputManager.Action.Close))
            return;
        StopAction();
        Stop(false);
    }

    /// <summary>Blood gathers under a body that has come to rest.</summary>
    void UpdateBloodBlob()
    {
        var body = Character.creatureProto;
        if (!_showBloodBlob || body == null || !body.BloodBlob.IsValid())
            return;
        // A working animator must have finished blending into DeadAnim first; without one the body
        // counts as at rest.
        if (_animation != null && _animation.IsActive && (_animation.IsInTransition() || _animation.CurrentState().Name != Character.DeadAnim))
            return;
        // Cleared before the setting is asked, so blood that was switched off is not made up for
        // later.
        _showBloodBlob = false;
        if (GameSettings.Blood)
            body.BloodBlob.GetAsync(OnBlood);
    }
}
