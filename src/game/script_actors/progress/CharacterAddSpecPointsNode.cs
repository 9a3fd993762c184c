namespace Zelk;

/// <summary>Somebody gets points for specialisations, as many as so many levels would bring.</summary>
public sealed class CharacterAddSpecPointsNode : FindObjectNode
{
    int value;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Character.GetProtoStats()?.FreeSpecPointsObservable.Inc(value * Game.World.GetSpecPointsPerLevelByGameDifficult());
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Number("value", ref value);
    }
}
