/*
 * Points out moving, attacking and using when the player's turn begins with the move joystick
 * active, unless the step without joystick is already done.
 */
namespace Zelk;

public sealed class TutorialBattlWithJoystickStep : TutorialStepBase
{
    const string _stepId = "step_battle_with_joystick";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.PlayerTurnBegin || IsCompleted || TutorialBattlWithoutJoystickStep.IsDone || !Game.World.HUD.MoveJoystick.IsActive)
            return false;
        // The layer goes on before Show, as invisible items get no element.
        Overlay.SetHints("battleJoystick", true);
        return Show([Item("battle_wj_move"), Item("battle_wj_attack"), Item("battle_wj_use")], () => Overlay.SetHints("battleJoystick", false));
    }
}
