namespace Zelk;

/// <summary>Counts one more in somebody's statistics of what they did.</summary>
public sealed class CharacterAddResultsNode : FindObjectNode
{
    CharacterResults.Data data;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Character.results.AddData(data, 1);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Choice("data", ref data, required: true);
    }
}
