namespace Zelk;

/// <summary>Ends an effect on one or several.</summary>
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
