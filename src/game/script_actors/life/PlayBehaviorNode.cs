namespace Zelk;

/// <summary>Gives somebody or something another behaviour, or none.</summary>
public sealed class PlayBehaviorNode : FindObjectNode
{
    /// <summary>Where behaviours stand; entities keep the rest of the path.</summary>
    const string Folder = "Entities/Behavior/";

    string behavior = "";

    public override void Start()
    {
        if (behavior.Length > 0 && !behavior.StartsWith(Folder, StringComparison.Ordinal))
        {
            Log.Error($"'{behavior}' is no path of a behaviour, which begins with {Folder}: {Place}.");
            return;
        }
        if (ComponentOf(GetObject()) is not BehaviorComponent { behavior: { } own } who)
            return;
        own.BehaviorID = behavior.Length == 0 ? null : behavior[Folder.Length..];
        who.PlayBehavior(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("behavior", ref behavior);
    }
}
