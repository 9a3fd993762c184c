namespace Zelk;

/// <summary>Forgets a keyword.</summary>
public sealed class RemoveKeyNode : LeafNode
{
    string key = "";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        who.Character.RemoveKey(key);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key, always: true);
}
