namespace Zelk;

/// <summary>Goes on when somebody begins to fight. Filters say who the victim or the aggressor must be; an empty one takes all.</summary>
public sealed class OnCharacterWantBattleEventNode : EventNode
{
    string filterName = "";
    string filterFractionName = "";
    string filterPrototypeName = "";
    FilterMode mode;

    /// <summary>Only what nobody of the party begins. All others tell of the blow that opens a fight, and of no later one.</summary>
    bool byOthers;

    /// <summary>Whom the filters mean.</summary>
    public enum FilterMode
    {
        Victim,
        Aggressor,
    }

    protected override void Listen(GameEvents events) => events.onCharacterWantBattleEvent += OnWantBattle;

    protected override void Ignore(GameEvents events) => events.onCharacterWantBattleEvent -= OnWantBattle;

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("filterMode", ref mode);
        keys.Text("victimName", ref filterName, always: true);
        keys.Text("victimFractionName", ref filterFractionName, always: true);
        keys.Text("victimPrototypeName", ref filterPrototypeName, always: true);
        keys.Flag("byOthers", ref byOthers, usual: false);
    }

    void OnWantBattle(CharacterComponent victim, CharacterComponent? aggressor)
    {
        if (byOthers && aggressor != null && aggressor.IsPlayerOrTeammate)
            return;
        var who = mode switch
        {
            FilterMode.Victim => victim,
            FilterMode.Aggressor => aggressor,
            _ => null,
        };
        if (who != null && Fits(filterName, who.Name) && Fits(filterFractionName, who.Character.GetFraction())
            && Fits(filterPrototypeName, who.Character.Prototype.Exists(out var proto) ? proto.Name : ""))
            Happened();
    }

    static bool Fits(string filter, string name) => filter.Length == 0 || filter == name;
}
