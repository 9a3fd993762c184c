namespace Zelk;

/// <summary>Is there such a person, and do they act by themselves yet if asked for that?</summary>
public sealed class CharacterExistsNode : FindObjectNode
{
    bool fullCheck;

    public override void Start() => Done(TryGetCharacter(out var who) && (!fullCheck || who.Controller is not null));

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("fullCheck", ref fullCheck);
    }
}
