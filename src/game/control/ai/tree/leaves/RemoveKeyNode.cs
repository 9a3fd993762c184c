/*
 * Takes the key that KeyLeafNode reads from the character, then reports Success.
 */
namespace Zelk;

/// <summary>Forgets a keyword.</summary>
public sealed class RemoveKeyNode : KeyLeafNode
{
    protected override BehaviourResult Act(CharacterComponent who)
    {
        who.Character.RemoveKey(key);
        return BehaviourResult.Success;
    }
}
