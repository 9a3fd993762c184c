/*
 * Lets a character spend action points on one medicine from its inventory, once its health has
 * fallen to the share that its tactic sets.
 */
using static Zelk.AITactic;

namespace Zelk;

public sealed partial class AIControl
{
    const int HealCost = 2;

    /// <summary>Uses up a medicine when the character is hurt enough by its tactic.</summary>
    public void CheckHeal()
    {
        // Percent of full health, and the limit itself still counts: 30 of 60 is 50, which is not
        // above the default 50, so it heals. Never gives 0, which any health above zero exceeds.
        var threshold = AiTactic.healMode switch
        {
            HealTactic.HealAtDeath => 25,
            HealTactic.HealAny => 75,
            HealTactic.Never => 0,
            _ => 50,
        };
        if (Own.AP < HealCost || Own.HP * 100f / Own.Stats.HitPoints > threshold)
            return;
        var items = Own.Inventory.GetItems();
        if (items.FindLast(IsMedicine) is not Consumable { Prototype: var proto } medicine || proto == null)
            return;
        Game.World.Msg(true, "notification.battle.use" + CharacterComponent.GetGenderPostID(), CharacterComponent.GetShortName(), proto.Caption);
        medicine.Apply(CharacterComponent, null);
        medicine.Count--;
        Own.Inventory.InvalidateWeight();
        // A used-up stack has to leave the inventory, or FindLast could pick it again with nothing
        // left in it.
        if (medicine.Count <= 0)
            Own.Inventory.Remove(medicine);
        Own.AP -= HealCost;
        CharacterComponent.ShowAnimConsumableUse();
    }

    static bool IsMedicine(Item item)
    {
        if (item is not Consumable { Prototype: var proto } || proto == null || !proto.canUseInBattle)
            return false;
        foreach (var reference in proto.Effects)
            if (reference.Get().Exists(out var effect) && Array.Exists(effect.Applyers, static x => x.Type == EffectApplyer.ApplyerType.Health))
                return true;
        return false;
    }
}
