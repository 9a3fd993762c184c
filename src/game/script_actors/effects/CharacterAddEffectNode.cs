namespace Zelk;

public sealed class CharacterAddEffectNode : CharacterEffectNode
{
    public override void Start()
    {
        foreach (var who in GetCharacters())
            who.BeginEffect(proto, null);
    }
}
