namespace Zelk;

public sealed partial class BarterHUD
{
    public enum Mode
    {
        None,
        Barter,
        Pocket,
        Count,
    }

    /// <summary>The grid that an item leaves.</summary>
    public enum DropLocation
    {
        None,
        LeftBackpack,
        RightBackpack,
        LeftTradeBackpack,
        RightTradeBackpack,
    }

    /// <summary>What the screen is opened for next.</summary>
    public class BarterPocketContext
    {
        public Mode mode;
        public Inventory? leftInventory;
        public Inventory? rightInventory;
    }

    /// <summary>To trade, or to share with somebody of the party.</summary>
    public sealed class BarterContext : BarterPocketContext
    {
        public bool teamMate;

        /// <summary>Grams that the team mate can carry.</summary>
        public int maxWeight;
    }

    /// <summary>To loot or to steal.</summary>
    public sealed class PocketContext : BarterPocketContext
    {
        public bool steal;

        /// <summary>Whose members mind.</summary>
        public string fraction = "";

        /// <summary>Runs once, when the screen closes, with what is left.</summary>
        public Action<Inventory>? onPocketEnded;

        public Sprite? npcSprite;
        public string npcName = "";
    }
}
