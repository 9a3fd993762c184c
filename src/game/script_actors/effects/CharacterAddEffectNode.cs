namespace Zelk;

/// <summary>Lets an effect, such as that of a drug, begin on one or several.</summary>
public sealed class CharacterAddEffectNode : CharacterEffectNode
{
    public override void Start()
    {
        foreach (var who in GetCharacters())
            who.BeginEffect(proto, null);
    }
}
