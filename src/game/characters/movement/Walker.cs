using System.Numerics;

namespace Zelk;

/// <summary>Takes a character along its path. Nobody else writes the path or the pace.</summary>
sealed partial class Walker(CharacterComponent owner)
{
    const int StepsToRun = 4;
    const int StepsToRunInBattle = 2;
    const float NoCustomSpeed = -1;
    const float SpeedEasing = 0.1f;

    readonly List<Node> _path = [];
    float _moveSpeed;
    float _moveSpeedDesired;
    bool _running;

    /// <summary>Between two cells.</summary>
    bool mMoving;

    /// <summary>That it carries too much for a step.</summary>
    bool toldOfBurden;

    /// <summary>The cells still to walk, the next one first.</summary>
    public IReadOnlyList<Node> Path => _path;

    public bool HasPath => _path.Count > 0;

    /// <summary>What the feet do; it follows the wanted speed.</summary>
    public float Speed => _moveSpeed;

    public float DesiredSpeed
    {
        get => _moveSpeedDesired;
        set => _moveSpeedDesired = value;
    }

    /// <summary>A speed that scripts and animations impose, as a share of the wanted one.</summary>
    public float CustomSpeed { get; set; } = NoCustomSpeed;

    public float Multiplier { get; set; } = 1;

    /// <summary>How far the feet get in this frame.</summary>
    public float StepLength => _moveSpeed * owner.Motions.Haste * Multiplier * Time.Delta;

    /// <summary>How heavily the character is loaded.</summary>
    public ConditionLevel Burden => owner.Character.WeightPenalty?.Level ?? ConditionLevel.Normal;

    /// <summary>Every walk is a run if it may be.</summary>
    public bool ForceRun { get; set; }

    /// <summary>Steps are free: it has just joined a battle, or steps back to the middle of its own cell.</summary>
    public bool ToBattle { get; set; }

    public void ResetCustomSpeed() => CustomSpeed = NoCustomSpeed;

    /// <summary>The feet take up the wanted speed.</summary>
    public void Ease() => _moveSpeed = CustomSpeed > 0 ? CustomSpeed * _moveSpeedDesired : Maths.Lerp(_moveSpeed, _moveSpeedDesired, SpeedEasing);

    /// <summary>Stands still at once; the path stays.</summary>
    public void Halt() => _moveSpeed = _moveSpeedDesired = 0;

    /// <summary>
    /// Walks there, or to the first cell less than so many cells away, and does the pending action on arrival. Without a
    /// grid nobody walks.
    /// </summary>
    public void MoveTo(Vector3 pos, int discardRadius, bool allowRun)
    {
        ResetCustomSpeed();
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        owner.Wakeup(false);
        var walked = HasPath;
        StopPath(false);
        if (Burden == ConditionLevel.Critical)
        {
            TellOfBurden();
            return;
        }
        toldOfBurden = false;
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
        if (_path.Count > 1 && !owner.InBattle && !CameraControl.InMainMenu)
            Straighten(grid, walked);
    }

    void FindWay(Pathfinder grid, Vector3 pos, bool walked, bool mapCost)
    {
        if (owner.InBattle)
        {
            // The step under way is finished first.
            grid.FindPath(owner.GetPathId(), HasPath ? _path[0].GetPosition() : owner.Position, pos, OnPathFounded, owner.Character.AP >= DiagonalPrice, true, false);
            return;
        }
        if (grid.FindNode(owner.Position) is not { } own || Pathfinder.GetCell(pos) != (own.x, own.y))
        {
            FindWayThroughParty(grid, pos, mapCost);
            return;
        }
        _path.Clear();
        if (walked && grid.FindClosestNode(own.GetPosition(), owner.GetPathId(), true, 1, false) is { } middle)
            _path.Add(middle);
    }

    /// <summary>The path finder answers.</summary>
    void OnPathFounded(List<Node> list)
    {
        if (!owner.InBattle && list.Count > 0)
            _path.Clear();
        _path.AddRange(list);
        if (!HasPath)
            ToIdle(true);
        else if (_path[0].isLockable(owner.GetPathId()) && !owner.DoorStop.Opens(_path[0]))
            Stop(_path.Count == 1);
    }

    void CutShort(Vector3 goal, int discardRadius)
    {
        for (var i = 0; i < _path.Count; i++)
        {
            if (Distances.CellsTo(_path[i].GetPosition(), goal) >= discardRadius)
                continue;
            Shorten(i);
            return;
        }
    }

    /// <summary>Companions try again every moment, so of them it is told once.</summary>
    void TellOfBurden()
    {
        if (owner.IsPlayer)
            Game.World.Msg(true, "condition.weightpenalty_msg");
        else if (owner.IsTeamMate && !toldOfBurden)
            Game.World.Msg(true, "condition.weightpenalty_mate", owner.GetShortName());
        toldOfBurden = true;
    }
}
