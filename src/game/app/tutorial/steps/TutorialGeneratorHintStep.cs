/*
 * Shows the single text generator_hint on a GeneratorHint event; other events, or a completed
 * step, give false.
 */
namespace Zelk;

public sealed class TutorialGeneratorHintStep : TutorialStepBase
{
    const string _stepId = "step_generator_hint";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.GeneratorHint && !IsCompleted && Show([Text("generator_hint")]);
}
