using System.Numerics;

namespace Zelk;

/// <summary>The doors to the rooms of movement.</summary>
public sealed partial class CharacterComponent
{
    internal Walker Walker { get; }

    internal Footing Footing { get; }

    internal Turning Turning { get; }

    internal Steering Steering { get; }

    internal Driving Driving { get; }

    internal DoorStop DoorStop { get; }

    /// <summary>The cells still to walk, the next one first.</summary>
    public IReadOnlyList<Node> _path => Walker.Path;

    public IReadOnlyList<Node> Path => Walker.Path;

    public bool HasPath => Walker.HasPath;

    public bool IsMoving => Walker.Speed > 0;

    public float MoveSpeed => Walker.Speed;

    /// <summary>Who knows the country gets on faster.</summary>
    public float GetWorldMapSpeedModifier => Walker.MapSpeedModifier;

    /// <summary>Every walk is a run if it may be.</summary>
    public bool ForceRun
    {
        get => Walker.ForceRun;
        set => Walker.ForceRun = value;
    }

    /// <summary>Steps are free: it has just joined a battle, or steps back to the middle of its own cell.</summary>
    public bool ToBattle
    {
        get => Walker.ToBattle;
        set => Walker.ToBattle = value;
    }

    public float _moveMultiplier
    {
        get => Walker.Multiplier;
        set => Walker.Multiplier = value;
    }

    /// <summary>A speed that scripts and animations impose, as a share of the wanted one.</summary>
    public float _customSpeed
    {
        get => Walker.CustomSpeed;
        set => Walker.CustomSpeed = value;
    }

    /// <summary>Where the character turns to, with its whole body.</summary>
    public Quaternion DestinationOrientation
    {
        get => Turning.Goal;
        set
        {
            Turning.Goal = value;
            Turning.Force();
        }
    }

    public PathCell _cell => Footing.Own;

    public PathCell GetCell => Footing.Own;

    public ref DirectionalMovement directioanlRequest => ref Steering.Request;

    /// <summary>A stick or the keys push the character.</summary>
    public bool HasDirectionalMove => directioanlRequest.x != 0 || directioanlRequest.y != 0;

    /// <summary>The player may steer the character directly.</summary>
    public bool CanUseDirectionalMove => Steering.IsAllowed;

    /// <summary>Marks the cells that the character holds.</summary>
    public int GetPathId() => SceneObject.Id;

    /// <summary>
    /// Walks there, or to the first cell less than so many cells away, and does the pending action on arrival. Without a
    /// grid nobody walks.
    /// </summary>
    public void MoveTo(Vector3 pos, int discardRadius, bool allowRun) => Walker.MoveTo(pos, discardRadius, allowRun);

    /// <summary>Ends the walk with the step under way; forced, on the spot.</summary>
    public void StopPath(bool force) => Walker.StopPath(force);

    /// <summary>Ends the walk; once the character stands it does the pending action, if asked to.</summary>
    public void Stop(bool doAction) => Walker.Stop(doAction);

    public void ToIdle(bool doAction) => Walker.ToIdle(doAction);

    public void setCustomSpeed(float speed) => Walker.CustomSpeed = speed;

    public void ResetCustomSpeed() => Walker.ResetCustomSpeed();

    public void SetupMoveMultiplier(float value) => Walker.Multiplier = value;

    /// <summary>Turns to a place; forced, with the whole body and not with the head alone.</summary>
    public void LookAt(Vector3 point, bool forceRotate) => LookDir(Distances.Flat(point - Position), forceRotate);

    public void LookAt(CharacterComponent other) => LookAt(other.Position, true);

    public void LookDir(Vector3 dir, bool forceRotate) => Turning.LookDir(dir, forceRotate);

    /// <summary>Looks where it looks.</summary>
    public void InvalidateDestination() => Turning.Stay();

    public void SetRotationCurves(Curve? curve90, Curve? curve180) => Turning.SetCurves(curve90, curve180);

    public void PreventRotation(bool value) => Turning.IsPrevented = value;

    /// <summary>Steps onto the middle of the cell underfoot and takes it.</summary>
    public void Cell() => Footing.Cell();

    /// <summary>Leaves the old cell and takes another, in passing or to stay.</summary>
    public void SetCell(int x, int y, bool moving) => Footing.SetCell(x, y, moving);

    /// <summary>Nobody stands in the character's way, or is hit by what goes off there.</summary>
    public void UnCell() => Footing.UnCell();

    /// <summary>A free cell to stand on: the one underfoot or one of the ring with that radius.</summary>
    public void FixPositionIfInObstacle(int radius, out bool result, out bool changePosition, out Vector3 newPos) =>
        Footing.FixPositionIfInObstacle(radius, out result, out changePosition, out newPos);

    /// <summary>To the right and forward, seen from the camera.</summary>
    public void SetDirectionalMove(float x, float y) => directioanlRequest.Set(x, y);

    /// <summary>How far a step gets: it slides along cells that cannot be entered.</summary>
    public Vector3 CheckCollision(Vector3 position, Vector3 newPos) => Obstacles.CheckCollision(GetPathId(), position, newPos);

    /// <summary>A member of the party makes room; everybody else and shut doors don't.</summary>
    public static bool CanPlayerPass(Node center, Node? n, int id, bool skipObstacleTest) => Obstacles.CanPlayerPass(center, n, id, skipObstacleTest);

    /// <summary>The rectangle begins at its corner.</summary>
    public static bool CircleIntersectRectangle(float cX, float cY, float cR, float rX, float rY, float rW, float rH) =>
        Obstacles.CircleIntersectRectangle(cX, cY, cR, rX, rY, rW, rH);

    /// <summary>The cells of a straight line can all be crossed. Climbs are measured from its beginning.</summary>
    public static bool CheckApproxMovmentLine(int busyId, int x0, int y0, int x1, int y1, bool check) =>
        Walker.CheckApproxMovmentLine(busyId, x0, y0, x1, y1, check);

    /// <summary>A curve through two points with the directions it has there.</summary>
    public static Vector2 Bezie(float t, Vector2 p0, Vector2 p1, Vector2 m0, Vector2 m1) => Driving.Bezie(t, p0, p1, m0, m1);

    /// <summary>Where that curve leads at a moment.</summary>
    public static Vector2 BezieDir(float t, Vector2 p0, Vector2 p1, Vector2 m0, Vector2 m1) => Driving.BezieDir(t, p0, p1, m0, m1);

    /// <summary>The first door whose way leads over a cell.</summary>
    public static DoorComponent? FindDoorByLockable(Node cell) => DoorStop.FindDoorByLockable(cell);
}
