/*
 * Passes six flags to RegimentEquip, saying which kinds of equipment take part; without a
 * character it logs an error.
 */
namespace Zelk;

/// <summary>Somebody puts on the best they carry.</summary>
public sealed class CharacterRegimentEquipNode : FindObjectNode
{
    bool armor = true;
    bool weapon = true;
    bool cap = true;
    bool backpack = true;
    bool mask = true;
    bool shield = true;

    public override void Start()
    {
        // Six flags in a row: two swapped by mistake would still compile.
        if (TryGetCharacter(out var who))
            who.RegimentEquip(armor, weapon, cap, backpack, mask, shield);
        else
            Log.Error("Error");
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("armor", ref armor);
        keys.Flag("weapon", ref weapon);
        keys.Flag("cap", ref cap);
        keys.Flag("backpack", ref backpack);
        // The script's key differs from the field's name here.
        keys.Flag("head_mask", ref mask);
        keys.Flag("shield", ref shield);
    }
}
