using System.Numerics;

namespace Zelk;

/// <summary>
/// On the map of the world the party may sit in a vehicle, which can't turn on the spot: it follows curves from cell to cell.
/// </summary>
sealed class Driving(CharacterComponent owner)
{
    const float BrakingDistance = 4;
    const float BackingSpeed = 0.7f;

    /// <summary>Degrees from which it is easier to back up first.</summary>
    const float BackingAngle = 150;

    const float BackingDistance = 4;
    const float CurveEnd = 0.999f;
    const float Calming = 0.01f;

    CharacterComponent.VehiclePath _vPath;

    public static bool IsOn => CameraControl.InWorldView && Game.World.IsDriveVehicle;

    /// <summary>A curve through two points with the directions it has there.</summary>
    public static Vector2 Bezie(float t, Vector2 p0, Vector2 p1, Vector2 m0, Vector2 m1)
    {
        var (t2, t3) = (t * t, t * t * t);
        return (((2 * t3) - (3 * t2) + 1) * p0) + ((t3 - (2 * t2) + t) * m0) + (((-2 * t3) + (3 * t2)) * p1) + ((t3 - t2) * m1);
    }

    /// <summary>Where that curve leads at a moment.</summary>
    public static Vector2 BezieDir(float t, Vector2 p0, Vector2 p1, Vector2 m0, Vector2 m1)
    {
        var t2 = t * t;
        return (((6 * t2) - (6 * t)) * p0) + (((3 * t2) - (4 * t) + 1) * m0) + (((6 * t) - (6 * t2)) * p1) + (((3 * t2) - (2 * t)) * m1);
    }

    /// <summary>Burns fuel, and lets the engine be heard.</summary>
    public static void Count(float distance)
    {
        var world = Game.World;
        world.VehicleMoved(distance);
        world.VehicleCurrentSpeed = Maths.Clamp01(world.VehicleCurrentSpeed + distance);
    }

    /// <summary>The engine calms down by itself.</summary>
    public static void Coast() => Game.World.VehicleCurrentSpeed = Maths.Clamp01(Game.World.VehicleCurrentSpeed - Calming);

    /// <summary>Where the vehicle is next on its way to the middle of the next cell.</summary>
    public Vector3 Drive(Vector3 goal)
    {
        var vehicle = Game.World.Vehicle!;
        var (walker, next) = (owner.Walker, owner.Walker.Path[0]);
        var left = walker.Path.Count == 1 ? Vector3.Distance(owner.Position, goal) : BrakingDistance;
        walker.DesiredSpeed = walker.TravelSpeed * (left < BrakingDistance ? 0.1f + (0.25f * left) : 1);
        if (next != _vPath.curNode || _vPath.t >= CurveEnd)
            FindCurve(next, goal);
        var step = walker.StepLength;
        _vPath.t = _vPath.dist > 0 ? Maths.Clamp01(_vPath.t + (step / _vPath.dist)) : 1;
        Count(step);
        var place = Bezie(_vPath.t, _vPath.p0, _vPath.p1, _vPath.m0, _vPath.m1);
        var way = BezieDir(_vPath.t, _vPath.p0, _vPath.p1, _vPath.m0, _vPath.m1);
        if (_vPath.moveback)
            (way, walker.DesiredSpeed) = (-way, vehicle.speed * BackingSpeed);
        if (way != Vector2.Zero)
            owner.Turning.Goal = Rotations.Look(new Vector3(way.X, 0, way.Y));
        return new Vector3(place.X, goal.Y, place.Y);
    }

    /// <summary>As wide a curve as the ground allows.</summary>
    void FindCurve(Node next, Vector3 goal)
    {
        var far = Distances.Flat(goal - owner.Position).Length();
        if (!CalcBezie(goal, far) && !CalcBezie(goal, far / 2) && !CalcBezie(goal, far / 3))
        {
            var straight = Maths.Normalize(Distances.Flat(goal - owner.Position));
            _vPath.m1 = new Vector2(straight.X, straight.Z);
            (_vPath.m0, _vPath.moveback) = (-_vPath.m1, false);
        }
        _vPath.curNode = next;
    }

    /// <summary>False when the curve leaves the cells that can be driven on.</summary>
    bool CalcBezie(Vector3 goal, float magnitude)
    {
        var (from, to) = (OnMap(owner.Position), OnMap(goal));
        var forward = OnMap(owner.SceneObject.Forward);
        var tangent = MathF.Max(Pathfinder.CellSize, magnitude);
        _vPath = new() { p0 = from, p1 = to, dist = Vector2.Distance(from, to), m0 = tangent * forward, m1 = tangent * Unit(to - from) };
        if (Rotations.Angle(owner.SceneObject.Rotation, owner.Turning.Goal) > BackingAngle)
            BackUp(forward);
        for (var s = Pathfinder.CellSize; s < _vPath.dist; s += Pathfinder.CellSize)
            if (!CanDriveOn(Bezie(s / _vPath.dist, _vPath.p0, _vPath.p1, _vPath.m0, _vPath.m1)))
                return false;
        return true;
    }

    void BackUp(Vector2 forward)
    {
        var half = Quaternion.Slerp(owner.SceneObject.Rotation, owner.Turning.Goal, 0.5f);
        var aside = BackingDistance * OnMap(Vector3.Transform(Vector3.UnitZ, half));
        _vPath.p1 = CanDriveOn(_vPath.p0 - aside) ? _vPath.p0 - aside : _vPath.p0 + aside;
        _vPath.dist = Vector2.Distance(_vPath.p0, _vPath.p1);
        (_vPath.m0, _vPath.m1, _vPath.moveback) = (-_vPath.dist * forward, -_vPath.dist * Unit(aside), true);
    }

    static bool CanDriveOn(Vector2 place) =>
        Pathfinder.Instance.Exists(out var grid) && grid.FindNode(new Vector3(place.X, 0, place.Y)) is { walkable: true };

    static Vector2 OnMap(Vector3 place) => new(place.X, place.Z);

    static Vector2 Unit(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);
}
