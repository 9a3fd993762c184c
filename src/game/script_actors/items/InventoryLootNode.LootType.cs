/*
 * Sorts the kinds of looting into the questions that Loot and its helpers ask, so a new kind must
 * be entered in each that applies.
 */
namespace Zelk;

public sealed partial class InventoryLootNode
{
    /// <summary>What is taken.</summary>
    public enum LootType
    {
        All,
        AllAndHalfMoney,
        AllButArmor,
        AllButArmorAndHalfMoney,
        HandItem,
        Backpack,
        RandomItem,
        AllAndGround,
        ClearChest,
        AllExpensiveOtherDrop,
        RandomItemToMoney,
    }

    /// <summary>
    /// Backpack empties the bag but leaves hands and clothes; the stripping kinds take both.
    /// </summary>
    bool EmptiesBag => lootType is LootType.Backpack || Strips;

    bool Strips =>
        lootType is LootType.All or LootType.AllAndHalfMoney or LootType.AllButArmor or LootType.AllButArmorAndHalfMoney
            or LootType.AllAndGround or LootType.AllExpensiveOtherDrop;

    bool LeavesArmor => lootType is LootType.AllButArmor or LootType.AllButArmorAndHalfMoney;

    bool SharesMoney => lootType is LootType.AllAndHalfMoney or LootType.AllButArmorAndHalfMoney;
}
