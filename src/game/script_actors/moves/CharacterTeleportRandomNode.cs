/*
 * Draws a fitting child of the named place and leaves the move to CharacterTeleportNode.Put, which
 * also logs the case where the place is missing or no child fits the filter.
 */
namespace Zelk;

/// <summary>Puts somebody at any of the places below one.</summary>
public sealed class CharacterTeleportRandomNode : PointNode
{
    string filter = "";

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            CharacterTeleportNode.Put(who, DrawChild(FindPoint(who), filter), pointName);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("pointName", ref pointName, always: true);
        keys.Flag("relative", ref relative);
        keys.Text("filter", ref filter);
        base.Keys(keys);
    }
}
