/*
 * Hands the key that KeyLeafNode reads to the character, then reports Success.
 */
namespace Zelk;

/// <summary>Remembers a keyword.</summary>
public sealed class AddKeyNode : KeyLeafNode
{
    protected override BehaviourResult Act(CharacterComponent who)
    {
        who.Character.AddKey(key);
        return BehaviourResult.Success;
    }
}
