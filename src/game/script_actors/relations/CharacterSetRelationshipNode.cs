namespace Zelk;

/// <summary>Somebody joins a faction, and both think so of the player from now on. An enemy leaves the party.</summary>
public sealed class CharacterSetRelationshipNode : FindObjectNode
{
    /// <summary>What those who turn away keep of what they have learned.</summary>
    const int LostExperience = 10;

    string fraction = "";
    int value;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
        {
            who.Character.SetFraction(fraction);
            who.Character.SetRelationship(value);
            if (who.IsTeamMate && value <= 0)
                Leave(who.Character);
        }
        FractionSetRelationshipNode.Set(fraction, value);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("fraction", ref fraction, always: true);
        keys.Number("value", ref value);
    }

    static void Leave(Character who)
    {
        who.Caps.Set(Character.CharacterCaps.None);
        if (who.GetProtoStats() is { ExperiencePointsObservable: var experience })
            experience.Set(experience.Value / LostExperience);
    }
}
