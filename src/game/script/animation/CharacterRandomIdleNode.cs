namespace Zelk;

/// <summary>Says whether somebody passes the time with small movements.</summary>
public sealed class CharacterRandomIdleNode : FindObjectNode
{
    bool enable;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.EnableRandomIdle(enable);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("enable", ref enable, missing: false);
    }
}
