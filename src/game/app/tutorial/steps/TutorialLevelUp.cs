/*
 * Points to the way into the PDA after a level-up, at once or when the talk that was going on has
 * ended.
 */
namespace Zelk;

public sealed class TutorialLevelUp : TutorialStepBase
{
    const string _stepId = "step_level_up";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    /// <summary>
    /// During a talk LevelUp gives false; DialogFinished passes later because it asks HasLevelUp
    /// instead.
    /// </summary>
    protected override bool OnEvent(TutorialEvent e) => !IsCompleted && IsTime(e) && Show([Proxy("levelup", "game_to_pda")]);

    /// <summary>A talk is not interrupted; it comes after it.</summary>
    static bool IsTime(TutorialEvent e) => e switch
    {
        TutorialEvent.LevelUp => !Game.World.HUD.Dialog.mInDialog,
        TutorialEvent.DialogFinished => Game.World.HasLevelUp,
        _ => false,
    };
}
