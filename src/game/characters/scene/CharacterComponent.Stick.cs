/*
 * Steers the character without a path, one step per call. Direction and speed come from the
 * request and the camera, collision shortens the step, and the grid must let it pass before
 * anything moves. Only then is the height eased, the party asked aside, and position and cell set
 * together.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float LongestStickStep = 1;
    const float MateDistance = 2;
    const int StickShouts = 8;
    const float SteepClimbSpeed = 10;

    // Used by one character after the other, in every frame.
    static readonly List<CharacterComponent> matesNearby = [];
    static readonly Node[] mateCell = new Node[1];

    /// <summary>The player may steer the character directly.</summary>
    public bool CanUseDirectionalMove => !Game.World.HUD.HasModal && !Game.World.HUD.HasWaitState && !Game.World.HUD.ContextMenu.InContextMenu && Controller?.IsInputLocked != true
        && !_waitAnimation && !Game.World.battle.InBattle && !HasStun && Burden != ConditionLevel.Critical;

    /// <summary>Goes where a stick or the keys point, seen from the camera.</summary>
    void MoveByStick(Pathfinder? grid)
    {
        if (grid == null || !directioanlRequest.NeedMove || !CanUseDirectionalMove)
        {
            ToIdle(true);
            return;
        }
        if (!IsFreeToWalk)
        {
            // Unlike the other exits this one starts no pending action and leaves _running as it
            // is.
            ToIdle(false);
            return;
        }
        LiftFog();
        var body = Character.creatureProto;
        var speed = CameraControl.InWorldView ? TravelSpeed : body == null ? 1 : Burden == ConditionLevel.Normal ? body.MoveSpeedRun : body.MoveSpeedWalk;
        _moveSpeedDesired = speed * directioanlRequest.Speed;
        var way = Vector3.Transform(directioanlRequest.GetDirection, Rotations.Look(CameraDirection()));
        _destinationOrientation = Rotations.Look(way);
        _destinationPosition = Position + way;
        // Only the two ends of the step are looked up on the grid, so a slow frame must not make
        // it long: speed 6 over 0.5 seconds would give 3, and is cut to 1.
        var step = MathF.Min(LongestStickStep, _moveSpeed * GetSpeedMultiplier * _moveMultiplier * Time.Delta);
        var next = CheckCollision(Position, Maths.Toward(Position, _destinationPosition, step));
        if (Drives)
            CountDriving(DrivenStep);
        if (grid.FindNode(Position) is not { } own || grid.FindNode(next) is not { } target || !CanPlayerPass(own, target, GetPathId(), true))
        {
            ToIdle(true);
            return;
        }
        if (target.walkable && !CameraControl.InMainMenu)
            next.Y = Climb(next.Y, target == own ? own.yCoord : HeightBetween(grid, own, target));
        AskPartyAside(grid, next, target);
        Position = next;
        SetCell(target.x, target.y, true);
    }

    static Vector3 CameraDirection()
    {
        var camera = Game.World.cameraControl;
        return camera == null ? Vector3.UnitZ : Distances.Flat(camera.SceneObject.Forward);
    }

    /// <summary>
    /// The wider the gap, the faster the climb, but never below ClimbSpeed: a gap of 2 asks for 20
    /// a second, or 0.4 in a frame of 0.02.
    /// </summary>
    static float Climb(float height, float target) =>
        Maths.Toward(height, target, MathF.Max(ClimbSpeed, SteepClimbSpeed * MathF.Abs(height - target)) * Time.Delta);

    /// <summary>On the way to another cell the ground around smooths the step.</summary>
    static float HeightBetween(Pathfinder grid, Node own, Node target) =>
        (target.yCoord + Beside(grid, own, 1, 0) + Beside(grid, own, -1, 0) + Beside(grid, own, 0, 1) + Beside(grid, own, 0, -1)) / 5;

    /// <summary>
    /// A neighbour that is missing or beyond the climbing limits counts as level with the own cell,
    /// so a cliff does not pull the average. With own at 0 and one neighbour at 1 as the target,
    /// the target counts twice: 2 / 5 = 0.4.
    /// </summary>
    static float Beside(Pathfinder grid, Node own, int x, int y) =>
        grid.FindNodeByCell(own.x + x, own.y + y) is { } cell && grid.CheckClimbFalldownLimits(own, cell) ? cell.yCoord : own.yCoord;

    /// <summary>Members of the party leave the way, unless they are walking elsewhere already.</summary>
    void AskPartyAside(Pathfinder grid, Vector3 next, Node target)
    {
        Game.World.GetAllTeamMatesNoAlloc(matesNearby);
        foreach (var mate in matesNearby)
        {
            // A mate whose path ends on the very cell being entered is still sent away, as it
            // would end up in the way.
            if (Vector3.DistanceSquared(mate.Position, next) >= MateDistance * MateDistance || (mate.HasPath && mate._path[^1].ID != target.ID))
                continue;
            if (grid.FindNodeByCell(mate._cell.X, mate._cell.Y) is not { } under)
                continue;
            mateCell[0] = under;
            if (grid.FindFirstFree(mate.GetPathId(), under.GetPosition(), mateCell, true, true, false) is not { } aside)
                continue;
            // Rolled for each mate in each call, hence the low odds of 8 in 100.
            if (GetDiceBool(StickShouts, 100))
                WhoopGiveway(mate);
            mate.MoveTo(aside.GetPosition(), 0, true);
        }
    }
}
