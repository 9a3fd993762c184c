/*
 * Counterpart of TutorialBattlWithJoystickStep: needs the move joystick inactive when the player's
 * turn begins, and does nothing once that other step is done.
 */
namespace Zelk;

public sealed class TutorialBattlWithoutJoystickStep : TutorialStepBase
{
    const string _stepId = "step_battle_without_joystick";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.PlayerTurnBegin || IsCompleted || TutorialBattlWithJoystickStep.IsDone || Game.World.HUD.MoveJoystick.IsActive)
            return false;
        // On before Show, since invisible items are left out; the callback switches it off.
        Overlay.SetHints("battleCursors", true);
        return Show([Item("battle_woj_move"), Item("battle_woj_attack"), Item("battle_woj_use")], () => Overlay.SetHints("battleCursors", false));
    }
}
