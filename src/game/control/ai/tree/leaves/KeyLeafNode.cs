namespace Zelk;

/// <summary>Is about a keyword that the character may remember.</summary>
public abstract class KeyLeafNode : LeafNode
{
    protected string key = "";

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key, always: true);
}
