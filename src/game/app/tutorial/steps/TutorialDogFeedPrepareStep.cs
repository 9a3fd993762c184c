/*
 * Points to game_to_pda when the player tries to speak with a dog that is still unfed. IsNeeded
 * also gates the equip and feed steps, so the dog_fed note ends them all.
 */
namespace Zelk;

public sealed class TutorialDogFeedPrepareStep : TutorialStepBase
{
    const string _stepId = "step_dog_feed_prepare";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    /// <summary>Nobody has fed the dog yet, in whatever way.</summary>
    internal static bool IsNeeded => !Game.World.notebook.HasNote("dog_fed");

    public override string Id => _stepId;

    protected override bool IsDue => IsNeeded;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.TrySpeakWithDog && !IsCompleted && IsNeeded && Show([Proxy("dog_feed_prepare", "game_to_pda")]);
}
