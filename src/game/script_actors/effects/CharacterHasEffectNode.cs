namespace Zelk;

/// <summary>Is any of them under the effect?</summary>
public sealed class CharacterHasEffectNode : CharacterEffectNode
{
    public override void Start() => Done(proto != null && GetCharacters().Exists(x => x.Character.HasEffect(proto)));
}
