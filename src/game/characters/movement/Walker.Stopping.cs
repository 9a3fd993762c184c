namespace Zelk;

sealed partial class Walker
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
        else if (HasPath && owner.InBattle)
            Shorten(1);
        else if (HasPath)
            StopAtNextCell();
        owner.DoorStop.WalkOn();
    }

    /// <summary>Has nowhere to go any more; a step under way is still taken.</summary>
    public void ForgetPath() => _path.Clear();

    /// <summary>Goes only so many cells of its way.</summary>
    public void Shorten(int cells)
    {
        if (cells < _path.Count)
            _path.RemoveRange(cells, _path.Count - cells);
    }

    /// <summary>Ends the walk; once the character stands it does the pending action, if asked to.</summary>
    public void Stop(bool doAction)
    {
        if (owner.IsPlayer && !HasPath && owner.InBattle && !Game.World.IsLevelLoading && owner.Footing.Underfoot is { } own && Distances.Flat(own.GetPosition() - owner.Position).LengthSquared() > OffCenter)
        {
            // Back to the middle of the cell, which costs nothing.
            ToBattle = mMoving = true;
            _path.Add(own);
        }
        StopPath(false);
        owner.DoorStop.Forget();
        if (!HasPath)
            ToIdle(doAction);
    }

    public void ToIdle(bool doAction)
    {
        if (ToBattle && IsFreeToWalk)
            ToBattle = false;
        Halt();
        if (doAction)
        {
            _running = false;
            owner.DoAction();
        }
        // Whoever is about to strike keeps its eyes on the other.
        if (Alive(owner.mTarget))
            owner.LookAt(owner.mTarget.TargetPosition, true);
    }

    /// <summary>Outside battles a path may lead straight over many cells; it ends on the next one in its direction.</summary>
    void StopAtNextCell()
    {
        var goal = _path[0];
        _path.Clear();
        var grid = Pathfinder.Instance;
        if (grid == null || owner.Footing.Underfoot is not { } own || grid.FindNodeByCell(own.x + Math.Sign(goal.x - own.x), own.y + Math.Sign(goal.y - own.y)) is not { } next)
            return;
        var last = next.CanWalkable(owner.GetPathId(), true) && !next.lockable ? next : own;
        if (grid.FindClosestNode(last.GetPosition(), owner.GetPathId(), true, 1, false) is not { } free)
            return;
        owner.Footing.SetCell(free.x, free.y, false);
        _path.Add(free);
    }
}
