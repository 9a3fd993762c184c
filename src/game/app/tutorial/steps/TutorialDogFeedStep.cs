/*
 * Shows dog_feed when the inventory closes, provided the equip step is done, the dog is unfed and
 * the player holds food.
 */
namespace Zelk;

public sealed class TutorialDogFeedStep : TutorialStepBase
{
    const string _stepId = "step_dog_feed";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e) =>
        e == TutorialEvent.InventoryClosed && !IsCompleted && TutorialDogFeedEquipStep.IsDone && TutorialDogFeedPrepareStep.IsNeeded && HoldsFood(Game.World.PlayerCharacter!.Character) && Show([Item("dog_feed")]);

    /// <summary>
    /// One fitting item is enough and empty slots are passed over; a consumable counts only if one
    /// of its effects has a Hunger applyer.
    /// </summary>
    static bool HoldsFood(Character character) => Array.Exists(character.MainItem, x => x?.Prototype is ConsumableProto food && food != null && Array.Exists(food.Effects, Feeds));

    static bool Feeds(EffectProtoRef effect) =>
        effect.Get().Exists(out var proto) && Array.Exists(proto.Applyers, x => x.Type == EffectApplyer.ApplyerType.Hunger);
}
