namespace Zelk;

/// <summary>Tells the log how far the tree has come.</summary>
public sealed class DebugLogNode : LeafNode
{
    string txt = "";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        Log.Info(txt);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys) => keys.Text("txt", ref txt, always: true);
}
