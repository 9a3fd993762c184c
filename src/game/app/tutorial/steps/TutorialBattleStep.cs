namespace Zelk;

public sealed class TutorialBattleStep : TutorialStepBase
{
    const string _stepId = "step_battle";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.PlayerTurnBegin || IsCompleted)
            return false;
        Overlay.SetHints("apHints", true);
        return Show([Item("game_skip_turn"), Item("battle_panel"), Item("game_shoot_type"), Item("game_shoot_mode"), Item("game_current_weapon"), Item("game_swap_weapon"), Item("battle_ap"), Item("ap_chance")], () => Overlay.SetHints("apHints", false));
    }
}
