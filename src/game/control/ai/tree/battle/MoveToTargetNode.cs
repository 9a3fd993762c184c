/*
 * Plans the way if need be and then stays in progress, ticked again each frame, until the
 * character stands on the cell, the way is blocked or the points run out.
 */
namespace Zelk;

/// <summary>Walks to a cell as far as the action points last.</summary>
public sealed class MoveToTargetNode : LeafNode
{
    string target = "target";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        var grid = Pathfinder.Instance;
        if (grid == null || !TryFindCell(target, out var cell))
            return BehaviourResult.Fail;
        if ((cell.x, cell.y) == (who._cell.X, who._cell.Y))
            return BehaviourResult.Success;
        var path = who.Path;
        // Without this test a way already begun would be planned anew in each frame.
        if (path.Count == 0 || (path[^1].x, path[^1].y) != (cell.x, cell.y))
            who.MoveTo(cell.GetPosition(), 0, true);
        else if (path.Count == 1 && cell.isLockable(who.GetPathId()))
            who.MoveTo(cell.GetPosition(), 0, true);
        if (path.Count == 0 || (path.Count == 1 && !grid.FindNodeByCellClamped(path[0].x, path[0].y).CanWalkable(who.GetPathId(), true)))
            return BehaviourResult.Fail;
        // A diagonal step needs 2 points and a straight one 1, so with 1 point left only a
        // straight step goes on.
        return who.Character.AP < (path[0].diagonal ? 2 : 1) ? BehaviourResult.Fail : BehaviourResult.InProgress;
    }

    protected override void Keys(NodeKeys keys) => keys.Text("target", ref target, always: true);
}
