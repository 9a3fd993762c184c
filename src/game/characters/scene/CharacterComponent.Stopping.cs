using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float OffCenter = 0.1f;

    /// <summary>Ends the walk with the step under way; forced, on the spot.</summary>
    public void StopPath(bool force)
    {
        if (!mMoving || force)
        {
            mMoving = false;
            _path.Clear();
        }
        else if (HasPath && InBattle)
            _path.RemoveRange(1, _path.Count - 1);
        else if (HasPath)
            StopAtNextCell();
        discardMovementWaitUse |= movementWaitUse;
    }

    /// <summary>Ends the walk; once the character stands it does the pending action, if asked to.</summary>
    public void Stop(bool doAction)
    {
        if (IsPlayer && !HasPath && InBattle && !Game.World.IsLevelLoading && CellUnderfoot is { } own && Distances.Flat(own.GetPosition() - Position).LengthSquared() > OffCenter)
        {
            // Back to the middle of the cell, which costs nothing.
            ToBattle = mMoving = true;
            _path.Add(own);
        }
        StopPath(false);
        movementWaitUse = discardMovementWaitUse = false;
        if (!HasPath)
            ToIdle(doAction);
    }

    public void ToIdle(bool doAction)
    {
        if (ToBattle && IsFreeToWalk)
            ToBattle = false;
        _moveSpeed = _moveSpeedDesired = 0;
        if (doAction)
        {
            _running = false;
            DoAction();
        }
        // Whoever is about to strike keeps its eyes on the other.
        if (Alive(mTarget))
            LookAt(mTarget.TargetPosition, true);
    }

    /// <summary>Outside battles a path may lead straight over many cells; it ends on the next one in its direction.</summary>
    void StopAtNextCell()
    {
        var goal = _path[0];
        _path.Clear();
        var grid = Pathfinder.Instance;
        if (grid == null || CellUnderfoot is not { } own || grid.FindNodeByCell(own.x + Math.Sign(goal.x - own.x), own.y + Math.Sign(goal.y - own.y)) is not { } next)
            return;
        var last = next.CanWalkable(GetPathId(), true) && !next.lockable ? next : own;
        if (grid.FindClosestNode(last.GetPosition(), GetPathId(), true, 1, false) is not { } free)
            return;
        SetCell(free.x, free.y, false);
        _path.Add(free);
    }

    Node? CellUnderfoot => Pathfinder.Instance is var grid && grid != null ? grid.FindNode(Position) : null;
}
