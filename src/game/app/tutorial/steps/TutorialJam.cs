/*
 * Answers a jam, until the step is completed, with two hints placed on the items for reloading and
 * the current weapon.
 */
namespace Zelk;

public sealed class TutorialJam : TutorialStepBase
{
    const string _stepId = "step_jam";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.Jam && !IsCompleted && Show([Proxy("jam_switch", "reload_bybutton"), Proxy("jam_use", "game_current_weapon")]);
}
