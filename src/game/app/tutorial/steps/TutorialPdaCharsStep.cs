/*
 * Explains the character points when their PDA page opens on a phone; on other devices
 * TutorialPdaMainStep includes them in its round.
 */
namespace Zelk;

public sealed class TutorialPdaCharsStep : TutorialStepBase
{
    const string _stepId = "step_pda_chars";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.PdaCharsOpen && !IsCompleted && DeviceMetrics.IsDevicePhone && Show([Item("pda_char_points")]);
}
