/*
 * Moves the character to the cell, drops its destination, and turns it toward rotTo if that names
 * an object that exists; a missing one does not make the node fail.
 */
namespace Zelk;

/// <summary>Is at another place at once.</summary>
public sealed class TeleportToNode : LeafNode
{
    string target = "target";
    string rotTo = "";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (!TryFindCell(target, out var cell))
            return BehaviourResult.Fail;
        who.Teleport(cell.GetPosition(), true, true);
        who.InvalidateDestination();
        // Has to follow the jump, so that the character turns from its new place.
        if (rotTo.Length > 0 && GameUtils.FindHierarchicalObject(Expand(rotTo)).Exists(out var seen))
            who.LookAt(seen.Position, true);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("target", ref target, always: true);
        keys.Text("rotTo", ref rotTo);
    }
}
