namespace Zelk;

/// <summary>A step about a perk of the player's.</summary>
public class PlayerPerkNode : StateNode
{
    protected CharacterStats.Perk perk = CharacterStats.Perk.None;

    internal static string NameOf(CharacterStats.Perk perk) => Localization.Localize("perks." + perk);

    protected override void Keys(NodeKeys keys) => keys.Choice("perk", ref perk);
}
