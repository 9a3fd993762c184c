namespace Zelk;

/// <summary>Succeeds with whoever remembers a keyword.</summary>
public sealed class HasKeyNode : KeyLeafNode
{
    protected override BehaviourResult Act(CharacterComponent who) => Answer(who.Character.HasKey(key));
}
