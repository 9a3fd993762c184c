namespace Zelk;

public partial class InventorySlot
{
    /// <summary>Where the item of a cell lives.</summary>
    public enum LocationType
    {
        /// <summary>The list of the party member that is shown.</summary>
        Backpack,
        MainItem,
        SecondItem,
        RucksackItem,
        Board,
        CapItem,

        /// <summary>The other list: the ground, a trader's goods, a chest.</summary>
        BackpackSecond,

        /// <summary>What the party member offers in a trade.</summary>
        BackpackTrade,

        /// <summary>What the other side offers.</summary>
        BackpackTradeSecond,
        ArmorItem,
        Ingredient1,
        Ingredient2,
        Ingredient3,
        Ingredient4,

        /// <summary>The result of crafting.</summary>
        CraftItem,
        MaskItem,
        ShieldItem,
    }
}
