namespace Zelk;

/// <summary>Says whether the owner may turn the head at all.</summary>
public sealed class CharacterHeadLookOverrideNode : FindObjectNode
{
    bool state;

    public override void Start()
    {
        if (TryGetCharacter(gameObject, out var owner))
            owner.HeadLookState(state);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("override", ref state);
    }
}
