using System.Globalization;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>From now on the owner sells for less, or for more.</summary>
public sealed class BarterDiscountNode : StateNode
{
    /// <summary>A trader's own discount, in percent.</summary>
    internal const string Key = "BARTER.DISCOUNT";

    const int LearnedDiscount = 10;

    int discount;

    /// <summary>What the player knows how to get everywhere.</summary>
    internal static int PlayerDiscount =>
        Game.World.PlayerCharacter.Exists(out var player) && player.HasPerk(Perk.SP_BarterDiscount) ? LearnedDiscount : 0;

    public override void Start()
    {
        Owner?.AddKeyValue(Key, discount.ToString(CultureInfo.InvariantCulture));
        Game.World.HUD.Barter.SetDiscount(discount + PlayerDiscount);
    }

    protected override void Keys(NodeKeys keys) => keys.Number("discount", ref discount);
}
