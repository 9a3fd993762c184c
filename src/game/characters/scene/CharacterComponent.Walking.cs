using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const int StepsToRun = 4;
    const int StepsToRunInBattle = 2;

    /// <summary>The cells still to walk, the next one first.</summary>
    public readonly List<Node> _path = [];

    /// <summary>What the feet do; it follows the wanted speed.</summary>
    [NonSerialized]
    float _moveSpeed;

    [NonSerialized]
    float _moveSpeedDesired;

    [NonSerialized]
    bool _running;

    /// <summary>Between two cells.</summary>
    [NonSerialized]
    bool mMoving;

    public bool IsMoving => _moveSpeed > 0;

    ConditionLevel Burden => Character.WeightPenalty?.Level ?? ConditionLevel.Normal;

    /// <summary>
    /// Walks there, or to the first cell less than so many cells away, and does the pending action on arrival. Where a
    /// level has no grid, the character is there at once.
    /// </summary>
    public void MoveTo(Vector3 pos, int discardRadius, bool allowRun)
    {
        ResetCustomSpeed();
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        Wakeup(false);
        var walked = HasPath;
        StopPath(false);
        if (Burden == ConditionLevel.Critical)
        {
            Game.World.Msg(true, "condition.weightpenalty_msg");
            return;
        }
        var drives = Game.World.IsDriveVehicle;
        if (CameraControl.InWorldView && drives && Game.World.Vehicle is not { fuel: > 0 })
        {
            Stop(true);
            return;
        }
        FindWay(grid, pos, walked, mapCost: !CameraControl.InWorldView || drives);
        if (discardRadius > 0 && grid.FindNode(pos) is { } goal)
            CutShort(goal.GetPosition(), discardRadius);
        var steps = Game.World.battle.InBattle ? StepsToRunInBattle : StepsToRun;
        if (allowRun && !CameraControl.InWorldView && Burden == ConditionLevel.Normal && (_path.Count >= steps || ForceRun))
            _running = true;
        if (_path.Count > 1 && !InBattle && !CameraControl.InMainMenu)
            Straighten(grid, walked);
    }

    void FindWay(Pathfinder grid, Vector3 pos, bool walked, bool mapCost)
    {
        if (InBattle)
        {
            // The step under way is finished first.
            grid.FindPath(GetPathId(), HasPath ? _path[0].GetPosition() : Position, pos, OnPathFounded, Character.AP >= DiagonalPrice, true, false);
            return;
        }
        if (grid.FindNode(Position) is not { } own || Pathfinder.GetCell(pos) != (own.x, own.y))
        {
            FindWayThroughParty(grid, pos, mapCost);
            return;
        }
        _path.Clear();
        if (walked && grid.FindClosestNode(own.GetPosition(), GetPathId(), true, 1, false) is { } middle)
            _path.Add(middle);
    }

    /// <summary>The path finder answers.</summary>
    void OnPathFounded(List<Node> list)
    {
        if (!InBattle && list.Count > 0)
            _path.Clear();
        _path.AddRange(list);
        if (!HasPath)
            ToIdle(true);
        else if (_path[0].isLockable(GetPathId()) && !ProcessDoorStop())
            Stop(_path.Count == 1);
    }

    void CutShort(Vector3 goal, int discardRadius)
    {
        for (var i = 0; i < _path.Count; i++)
        {
            if (GetTargetDistance(_path[i].GetPosition(), goal) >= discardRadius)
                continue;
            _path.RemoveRange(i, _path.Count - i);
            return;
        }
    }
}
