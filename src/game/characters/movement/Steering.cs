/*
 * Moves a character straight from a requested direction. Walker.Update hands over to Move when
 * there is no path or no grid, so a path takes precedence over the stick. Move turns the wish
 * written through Request into a way seen from the camera, lets Obstacles shorten the step, fits
 * the height to the ground, sends party members off and only then takes the new position and cell.
 * The static buffers are shared by all instances and hold nothing from one call to the next.
 */
using System.Numerics;

namespace Zelk;

/// <summary>The player leads the character directly, with a stick or the keys.</summary>
sealed class Steering(CharacterComponent owner)
{
    const float LongestStickStep = 1;
    const float MateDistance = 2;
    const int StickShouts = 8;
    const float SteepClimbSpeed = 10;

    // Used by one character after the other, in every frame.
    static readonly List<CharacterComponent> matesNearby = [];
    static readonly Node[] mateCell = new Node[1];

    CharacterComponent.DirectionalMovement directioanlRequest;

    /// <summary>
    /// Handed out by reference, so that a caller's writes land in the field and not in a copy of
    /// the struct.
    /// </summary>
    public ref CharacterComponent.DirectionalMovement Request => ref directioanlRequest;

    /// <summary>The player may steer the character directly.</summary>
    public bool IsAllowed => !Game.World.HUD.HasModal && !Game.World.HUD.HasWaitState && !Game.World.HUD.ContextMenu.InContextMenu && owner.Controller?.IsInputLocked != true
        && !owner.Motions.IsBusy && !Game.World.battle.InBattle && !owner.HasStun && owner.Walker.Burden != ConditionLevel.Critical;

    /// <summary>Goes where a stick or the keys point, seen from the camera.</summary>
    public void Move(Pathfinder? grid)
    {
        var walker = owner.Walker;
        if (grid == null || !directioanlRequest.NeedMove || !IsAllowed)
        {
            walker.ToIdle(true);
            return;
        }
        if (!walker.IsFreeToWalk)
        {
            walker.ToIdle(false);
            return;
        }
        owner.Footing.LiftFog();
        var body = owner.Character.creatureProto;
        // On the map the travel speed counts; elsewhere a body runs only with a normal burden, and
        // 1 serves where there is no body.
        var speed = CameraControl.InWorldView ? walker.TravelSpeed : body == null ? 1 : walker.Burden == ConditionLevel.Normal ? body.MoveSpeedRun : body.MoveSpeedWalk;
        walker.DesiredSpeed = speed * directioanlRequest.Speed;
        var way = Vector3.Transform(directioanlRequest.GetDirection, Rotations.Look(CameraDirection()));
        owner.Turning.Goal = Rotations.Look(way);
        // CheckCollision tests only the cells around the present one, so a slow frame must not
        // make the step too long.
        var step = MathF.Min(LongestStickStep, walker.StepLength);
        var next = Obstacles.CheckCollision(owner.GetPathId(), owner.Position, Maths.Toward(owner.Position, owner.Position + way, step));
        if (Driving.IsOn)
            Driving.Count(walker.StepLength);
        // The last argument admits an unwalkable target, or nobody could slide out of an obstacle.
        // Strangers, lockable cells and steep edges still stop the step.
        if (grid.FindNode(owner.Position) is not { } own || grid.FindNode(next) is not { } target || !Obstacles.CanPlayerPass(own, target, owner.GetPathId(), true))
        {
            walker.ToIdle(true);
            return;
        }
        if (target.walkable && !CameraControl.InMainMenu)
            next.Y = Climb(next.Y, target == own ? own.yCoord : HeightBetween(grid, own, target));
        AskPartyAside(grid, next, target);
        owner.Position = next;
        owner.Footing.SetCell(target.x, target.y, true);
    }

    static Vector3 CameraDirection()
    {
        var camera = Game.World.cameraControl;
        return camera == null ? Vector3.UnitZ : Distances.Flat(camera.SceneObject.Forward);
    }

    /// <summary>
    /// The wider the gap, the faster it closes: at 0.5 with 5 per second, below 0.2 with the
    /// constant ClimbSpeed of 2.
    /// </summary>
    static float Climb(float height, float target) =>
        Maths.Toward(height, target, MathF.Max(Walker.ClimbSpeed, SteepClimbSpeed * MathF.Abs(height - target)) * Time.Delta);

    /// <summary>On the way to another cell the ground around smooths the step.</summary>
    static float HeightBetween(Pathfinder grid, Node own, Node target) =>
        (target.yCoord + Beside(grid, own, 1, 0) + Beside(grid, own, -1, 0) + Beside(grid, own, 0, 1) + Beside(grid, own, 0, -1)) / 5;

    /// <summary>
    /// A missing neighbour, or one beyond the climbing limits, counts with the own height, so that
    /// a cliff nearby doesn't pull the average.
    /// </summary>
    static float Beside(Pathfinder grid, Node own, int x, int y) =>
        grid.FindNodeByCell(own.x + x, own.y + y) is { } cell && grid.CheckClimbFalldownLimits(own, cell) ? cell.yCoord : own.yCoord;

    /// <summary>Members of the party leave the way, unless they are walking elsewhere already.</summary>
    void AskPartyAside(Pathfinder grid, Vector3 next, Node target)
    {
        Game.World.GetAllTeamMatesNoAlloc(matesNearby);
        foreach (var mate in matesNearby)
        {
            // A mate whose path ends in the target cell is asked all the same, since it would
            // stand in the way there.
            if (Vector3.DistanceSquared(mate.Position, next) >= MateDistance * MateDistance || (mate.HasPath && mate.Path[^1].ID != target.ID))
                continue;
            if (grid.FindNodeByCell(mate._cell.X, mate._cell.Y) is not { } under)
                continue;
            mateCell[0] = under;
            if (grid.FindFirstFree(mate.GetPathId(), under.GetPosition(), mateCell, true, true, false) is not { } aside)
                continue;
            if (Rand.ForShow.Range(0, 100) < StickShouts)
                owner.WhoopGiveway(mate);
            mate.MoveTo(aside.GetPosition(), 0, true);
        }
    }
}
