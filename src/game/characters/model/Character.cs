namespace Zelk;

/// <summary>
/// Everything about a character that survives a save: who it is, how it fares, and what it carries, wears and suffers.
/// </summary>
public sealed partial class Character : Behavior, ICharacterProtoStatsProvider
{
    readonly CharacterFinalStats _stats;
    string _fraction = "";
    int fractionIdx;

    /// <summary>The numbering that the faction's number is from; 0 before it has one.</summary>
    int numbering;

    int _relationship = 100;
    CharacterResults? _results;

    public Character()
    {
        Inventory = new Inventory(this);
        _stats = new CharacterFinalStats(this);
        Conditions = NewConditions();
    }

    public ObservableProperty<CharacterCaps> Caps { get; } = new(CharacterCaps.None);

    public bool IsPlayer => Caps.Value == CharacterCaps.Player;

    public bool IsTeammate => Caps.Value == CharacterCaps.TeamMate;

    public bool IsTeammateOrPlayer => Caps.Value != CharacterCaps.None;

    /// <summary>Party members decide for themselves too.</summary>
    public bool IsAI => !IsPlayer;

    /// <summary>The person: statistics, talk and temper. The entity's own prototype is the body.</summary>
    public CharacterProto? CharProto { get; set; }

    public bool IsValid => CharProto != null;

    public CreatureProto? creatureProto
    {
        get => Prototype as CreatureProto;
        set => Prototype = value;
    }

    public CharacterFinalStats Stats => _stats;

    public CharacterResults results => _results ??= new CharacterResults();

    /// <summary>The number of the faction in the world's relations; 0 is the player's, -1 none.</summary>
    public int FractionIdx
    {
        get
        {
            if (numbering != 0 && Game.World != null && numbering != Game.World.relationship.Numbering)
                FractionIdx = Game.World.relationship.GetFractionIndex(_fraction);
            return fractionIdx;
        }
        set => (fractionIdx, numbering) = (value, Game.World.relationship.Numbering);
    }

    public string fraction
    {
        get => _fraction;
        set
        {
            _fraction = value;
            if (Game.World == null)
                return;
            FractionIdx = Game.World.relationship.GetFractionIndex(value);
            CacheGameData.AddActiveFraction(FractionIdx);
        }
    }

    public int GetRelationshipToPlayer => _relationship;

    public CharacterProtoStats? GetProtoStats() => CharProto == null ? null : CharProto.Stats;

    public string GetFraction() => _fraction;

    public void SetFraction(string name) => fraction = name;

    public void SetRelationship(int value) => _relationship = value;

    public void AddRelationship(int delta) => _relationship += delta;

    /// <summary>Between the player's faction and others, what this character thinks of the player counts too.</summary>
    public bool IsEnemy(int otherFractionIdx)
    {
        if (FractionIdx == 0 && otherFractionIdx == 0)
            return false;
        var relation = Game.World.relationship.Get(FractionIdx, otherFractionIdx);
        var personal = (FractionIdx == 0 || otherFractionIdx == 0) && Caps.Value == CharacterCaps.None;
        return (personal ? Math.Min(_relationship, relation) : relation) <= 0;
    }

    public override void Invalidate()
    {
        Inventory.Invalidate();
        foreach (var item in UpdateItems())
            item?.EntityComponent = EntityComponent;
    }

    internal bool HasPerk(CharacterStats.Perk perk) => GetProtoStats() is { } stats && stats.PerksObservable.Contains(perk);
}
