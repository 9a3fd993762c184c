namespace Zelk;

/// <summary>Does the player carry a weapon that is good for it? Hunters skin with anything.</summary>
public sealed class PlayerHasWeaponPerkNode : StateNode
{
    WeaponPerk perk = WeaponPerk.Skinning;

    public override void Start() =>
        Done(TryGetPlayer(out var player)
            && ((perk == WeaponPerk.Skinning && player.HasPerk(CharacterStats.Perk.Jaeger)) || player.Character.HasItemWithWeaponPerkItem(perk)));

    protected override void Keys(NodeKeys keys) => keys.Choice("perk", ref perk);
}
