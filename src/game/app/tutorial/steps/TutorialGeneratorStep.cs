/*
 * Shows the single text generator on a GeneratorObserve event; other events, or a completed step,
 * give false.
 */
namespace Zelk;

public sealed class TutorialGeneratorStep : TutorialStepBase
{
    const string _stepId = "step_generator";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.GeneratorObserve && !IsCompleted && Show([Text("generator")]);
}
