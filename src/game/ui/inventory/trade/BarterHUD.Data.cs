namespace Zelk;

public sealed partial class BarterHUD
{
    /// <summary>What one opening of the screen goes by.</summary>
    public class BarterPocketData;

    public sealed class BarterData : BarterPocketData
    {
        /// <summary>Percent off every price of the other side.</summary>
        public int discount;

        /// <summary>How well the other side haggles.</summary>
        public int traderLevel;

        /// <summary>The talk goes on when the screen closes.</summary>
        public bool fromDialog;

        /// <summary>Friends share: nothing has a price, but they can carry only so much.</summary>
        public bool teamMateMode;

        /// <summary>Grams.</summary>
        public int maxWeight;
    }

    public sealed class PocketData : BarterPocketData
    {
        public Action<Inventory>? onPockedEnded;
        public bool steal;
        public string fraction = "";
        public Sprite? npcSprite;
        public string npcName = "";
    }

    public static BarterPocketData DataFactory(BarterPocketContext context) => context switch
    {
        PocketContext { mode: Mode.Pocket } pocket => new PocketData
        {
            onPockedEnded = pocket.onPocketEnded,
            steal = pocket.steal,
            fraction = pocket.fraction,
            npcSprite = pocket.npcSprite,
            npcName = pocket.npcName,
        },
        BarterContext { mode: Mode.Barter } barter => new BarterData { teamMateMode = barter.teamMate, maxWeight = barter.maxWeight },
        _ => new BarterPocketData(),
    };
}
