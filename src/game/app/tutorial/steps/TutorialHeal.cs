/*
 * Answers LowHealth, which the overlay raises on damage, by pointing out central_panel and then
 * game_to_pda, though not on the world map.
 */
namespace Zelk;

public sealed class TutorialHeal : TutorialStepBase
{
    const string _stepId = "step_heal";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.LowHealth && !IsCompleted && !Game.World.IsOnWorldMap && Show([Proxy("heal_lowhp", "central_panel"), Proxy("heal_topda", "game_to_pda")]);
}
