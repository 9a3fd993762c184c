namespace Zelk;

public sealed class CharacterRemoveEffectNode : CharacterEffectNode
{
    public override void Start()
    {
        if (proto == null)
            return;
        foreach (var who in GetCharacters())
            who.Character.RemoveEffect(proto);
    }
}
