/*
 * Takes a character through one frame once its start is finished: death is settled first, then the
 * controller and the current action run before walking and animation, which so show what was
 * decided in the same frame.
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
        Remains.Simulate();
        // Hit points of 0 are enough for IsDead, so whoever lost them in any other way than by a
        // call to Dead still falls here, as long as the remains are not laid.
        if (IsDead && !Remains.AreLaid)
            Perish();
        else
            Motions.UpdateRandomIdle();
        Striker.Update();
        Remains.UpdateBlood();
        Controller?.Update();
        UpdateAction();
        Walker.Update();
        UpdateAnimState();
        UpdateTargetInfo();
    }

    void Perish()
    {
        FallSilent();
        Dead(null, regularKillMode);
    }

    protected override void OnAfterStep()
    {
        // The dead look nowhere, and their bones fall.
        if (!Remains.AreLaid)
            Gaze.Update();
    }

    void UpdateAnimState()
    {
        Walker.Ease();
        Motions.Update();
        UpdateLying();
        if (!InBattle)
            RestOutOfBattle();
    }

    void UpdateAction()
    {
        if (_action is null)
            return;
        _action.Update();
        // Close breaks off an action only on the move and without keyboard and mouse.
        if (InputManager.InputType == InputType.KeyMouse || !IsMoving || !InputManager.GetKeyDown(InputManager.Action.Close))
            return;
        StopAction();
        Stop(false);
    }
}
