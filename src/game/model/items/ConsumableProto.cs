namespace Zelk;

/// <summary>Food, drink, medicine, smoke: things that are gone once used.</summary>
public class ConsumableProto : ItemProto
{
    public const string ConsumableFolder = "Entities/Consumable/";

    public bool canUseInBattle = true;

    /// <summary>What remains, such as an empty bottle.</summary>
    public ItemProtoRef waste = new();

    /// <summary>One of these is heard when it is used.</summary>
    public AudioClipRef[] useSounds = [];

    /// <summary>Action points that a use costs.</summary>
    public int UseAP = 2;

    /// <summary>Cells from which it can be given to somebody else.</summary>
    public int UseDistance = 1;

    public ConsumablePerk Perks;

    /// <summary>What its user is seen to do.</summary>
    public string AnimationTrigger = "";

    EffectProtoRef[] _effects = [];

    [Flags]
    public enum ConsumablePerk
    {
        None = 0,

        /// <summary>Refuels weapons that burn.</summary>
        IsFuel = 1,
    }

    /// <summary>Begun in this order.</summary>
    public EffectProtoRef[] Effects => _effects;

    protected override string Folder => ConsumableFolder;

    /// <summary>Fuel that does nothing to who drinks it.</summary>
    public bool IsForEngines => HasPerk(ConsumablePerk.IsFuel) && _effects.Length == 0;

    public bool HasPerk(ConsumablePerk perk) => (Perks & perk) == perk;

    public override Entity? CreateEntity() => new Consumable { Prototype = this };
}
