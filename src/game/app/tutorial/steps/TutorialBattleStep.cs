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
        // Who strikes first has the turn before the strip knows of a fight, and some things in the hand have no modes.
        Game.World.HUD.Board.Invalidate();
        return Show(Items(["game_skip_turn", "battle_panel", "game_shoot_type", "game_shoot_mode", "game_current_weapon", "game_swap_weapon", "battle_ap", "ap_chance"]), () => Overlay.SetHints("apHints", false));
    }
}
