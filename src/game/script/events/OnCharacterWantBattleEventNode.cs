namespace Zelk;

/// <summary>Goes on when somebody begins to fight. Filters say who the victim or the aggressor must be; an empty one takes all.</summary>
public sealed class OnCharacterWantBattleEventNode : EventNode
{
    string filterName = "";
    string filterFractionName = "";
    string filterPrototypeName = "";
    FilterMode mode;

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
    }

    void OnWantBattle(CharacterComponent victim, CharacterComponent? aggressor)
    {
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
