using System.Numerics;

namespace Zelk;

sealed partial class Walker
{
    const float ReachedDistance = 0.1f;
    public const float ClimbSpeed = 2;
    const float LastStepDistance = 2;
    const float LastStepShare = 0.55f;
    const float BattleHaste = 0.8f;
    const float MapSpeed = 1.7f;
    const int DiagonalPrice = 2;

    /// <summary>So long somebody waits for a cell that another one holds.</summary>
    const float Patience = 1.5f;

    float _blockedFor;

    /// <summary>The middle of the cell that is being entered.</summary>
    Vector3 _destinationPosition;

    float _destinationDistance;

    /// <summary>The body stands or walks, and nothing holds it.</summary>
    public bool IsFreeToWalk
    {
        get
        {
            if (owner.Animation == null || owner.InWaiting || owner.Motions.IsBusy || owner.Animation.IsInTransition(1))
                return false;
            var state = owner.Animation.CurrentState();
            return state.Name == "Idle" || state.Tag is "Idle" or "Movement";
        }
    }

    /// <summary>While somebody talks with the player both stand still.</summary>
    bool TalksNow => Game.World.HUD.Dialog.InDialog && (owner.IsPlayer || owner.InDialog);

    /// <summary>Takes the character along its path, in every frame.</summary>
    public void Update()
    {
        if (owner.IsDead)
            return;
        if (owner.IsPlayer)
            Driving.Coast();
        var grid = Pathfinder.Instance;
        if (!HasPath || grid == null)
        {
            owner.Steering.Move(grid);
            return;
        }
        if (!TalksNow && owner.DoorStop.Waits())
            return;
        if (TalksNow || !IsFreeToWalk)
        {
            ToIdle(false);
            return;
        }
        if (IsBlocked(grid, _path[0]) && (_path.Count == 1 || IsBeingLeft(grid, _path[0])))
        {
            ToIdle(false);
            WaitForRoom();
            return;
        }
        _blockedFor = 0;
        if (!owner.InBattle && grid.FindNode(owner.Position) is { } under && (under.x != owner._cell.X || under.y != owner._cell.Y))
            owner.Footing.SetCell(under.x, under.y, true);
        if (!StepsAreFree && owner.Character.AP < PriceOf(_path[0]))
        {
            ToIdle(false);
            return;
        }
        mMoving = true;
        owner.Footing.LiftFog();
        _moveSpeedDesired = FindWalkingSpeed();
        Approach(_path[0]);
        if (_destinationDistance < ReachedDistance)
            EnterNextCell(grid);
        if (_destinationDistance > ReachedDistance)
            Step(grid);
    }

    /// <summary>Outside battles even those walk whom something has left without action points.</summary>
    bool StepsAreFree => ToBattle || !owner.InBattle;

    void Approach(Node next)
    {
        _destinationPosition = next.GetPosition();
        _destinationDistance = Vector3.Distance(owner.Position, _destinationPosition);
    }

    void EnterNextCell(Pathfinder grid)
    {
        mMoving = false;
        var next = _path[0];
        if (!StepsAreFree)
            owner.Character.AP -= PriceOf(next);
        owner.Footing.SetCell(next.x, next.y, _path.Count > 1);
        _path.RemoveAt(0);
        if (!HasPath)
            ToIdle(true);
        else if (IsBlocked(grid, _path[0]) && !IsBeingLeft(grid, _path[0]) && !owner.DoorStop.Opens(_path[0]))
            Stop(false);
        else if (StepsAreFree || owner.Character.AP >= PriceOf(_path[0]))
            // On in the same frame: a stop at each border of a cell is seen as a limp.
            Approach(_path[0]);
    }

    void Step(Pathfinder grid)
    {
        owner.Turning.Goal = Rotations.Look(Distances.Flat(_destinationPosition - owner.Position));
        var next = Maths.Toward(owner.Position, _destinationPosition, StepLength);
        if (Driving.IsOn && owner.IsPlayer)
            next = owner.Driving.Drive(_destinationPosition);
        if (!CameraControl.InWorldView && !CameraControl.InMainMenu && grid.FindNode(next) is { walkable: true } ground)
            next.Y = Maths.Toward(next.Y, ground.yCoord, ClimbSpeed * Time.Delta);
        owner.Position = next;
    }

    float FindWalkingSpeed()
    {
        var body = owner.Character.creatureProto;
        if (CameraControl.InWorldView)
            return TravelSpeed;
        if (body == null)
            return 1;
        var speed = !_running ? body.MoveSpeedWalk
            : Vector3.Distance(owner.Position, _path[^1].GetPosition()) > LastStepDistance ? body.MoveSpeedRun : body.MoveSpeedRun * LastStepShare;
        return owner.InBattle && owner.IsHuman ? speed / BattleHaste : speed;
    }

    /// <summary>On the map of the world, where a step is a day's walk.</summary>
    public float TravelSpeed => (Game.World.IsDriveVehicle ? Game.World.Vehicle!.speed : 1) * MapSpeed * MapSpeedModifier;

    /// <summary>Who knows the country gets on faster.</summary>
    public float MapSpeedModifier => (MathF.Min(owner.Character.Stats.Outdoorsman, 100) / 80) + 0.8f;

    /// <summary>The path was found a while ago, and others may have come since.</summary>
    bool IsBlocked(Pathfinder grid, Node step) => grid.FindNodeByCell(step.x, step.y) is { } cell && cell.isLockable(owner.GetPathId());

    /// <summary>Who doesn't leave the cell is gone round; next to it one has arrived.</summary>
    void WaitForRoom()
    {
        _blockedFor += Time.Delta;
        if (_blockedFor < Patience)
            return;
        _blockedFor = 0;
        var (next, goal, runs) = (_path[0].GetPosition(), _path[^1].GetPosition(), _running);
        if (owner.InBattle)
            StopPath(true);
        if (Distances.CellsTo(owner.Position, next) > 1)
            MoveTo(goal, 0, runs);
        else
            Stop(true);
    }

    /// <summary>One of the party is on its way out of there. It is worth waiting for.</summary>
    static bool IsBeingLeft(Pathfinder grid, Node step) => grid.FindNodeByCell(step.x, step.y) is { busyId: not 0 } cell
        && Game.World.FindCharacterById(cell.busyId).Exists(out var mate) && mate.IsTeamMate && mate.IsMoving;

    static int PriceOf(Node step) => step.diagonal ? DiagonalPrice : 1;
}
