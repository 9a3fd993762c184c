namespace Zelk;

/// <summary>Succeeds with whoever remembers a keyword.</summary>
public sealed class HasKeyNode : LeafNode
{
    string key = "";

    protected override BehaviourResult Act(CharacterComponent who) => Answer(who.Character.HasKey(key));

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key, always: true);
}
