namespace Zelk;

/// <summary>Remembers a keyword.</summary>
public sealed class AddKeyNode : LeafNode
{
    string key = "";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        who.Character.AddKey(key);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key, always: true);
}
