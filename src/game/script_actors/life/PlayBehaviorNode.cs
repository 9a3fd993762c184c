namespace Zelk;

/// <summary>Gives somebody or something another behaviour, or none.</summary>
public sealed class PlayBehaviorNode : FindObjectNode
{
    /// <summary>Where behaviours stand; entities keep the rest of the path.</summary>
    const string Folder = "Entities/Behavior/";

    string behavior = "";

    public override void Start()
    {
        if (ComponentOf(GetObject()) is not BehaviorComponent { behavior: { } own } who)
            return;
        own.BehaviorID = behavior.Length == 0 ? null : behavior.StartsWith(Folder, StringComparison.Ordinal) ? behavior[Folder.Length..] : behavior;
        who.PlayBehavior(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("behavior", ref behavior);
    }
}
