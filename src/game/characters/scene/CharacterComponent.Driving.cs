/*
 * Drives the vehicle along cubic curves on the flat x and z plane. ProcessVehicleMovement sets the
 * wanted speed, has FindCurve plan anew when the next cell changes or the curve is used up, then
 * moves _vPath.t on and takes place and heading from Bezie and BezieDir. FindCurve tries CalcBezie
 * with shorter and shorter tangents, and for sharp turns CalcBezie lets BackUp replace the curve.
 * They share _vPath, and _path must hold at least one cell.
 */
using System.Numerics;

namespace Zelk;

// On the map of the world the party may sit in a vehicle, which can't turn on the spot: it follows curves from cell to cell.
public sealed partial class CharacterComponent
{
    const float BrakingDistance = 4;
    const float BackingSpeed = 0.7f;

    /// <summary>Degrees from which it is easier to back up first.</summary>
    const float BackingAngle = 150;

    const float BackingDistance = 4;
    const float CurveEnd = 0.999f;
    const float Calming = 0.01f;

    [NonSerialized]
    VehiclePath _vPath;

    bool Drives => CameraControl.InWorldView && Game.World.IsDriveVehicle;

    /// <summary>A curve through two points with the directions it has there.</summary>
    public static Vector2 Bezie(float t, Vector2 p0, Vector2 p1, Vector2 m0, Vector2 m1)
    {
        var (t2, t3) = (t * t, t * t * t);
        // At t = 0 this is p0 and at t = 1 it is p1; halfway the weights of p0, m0, p1 and m1 are
        // 0.5, 0.125, 0.5 and -0.125.
        return (((2 * t3) - (3 * t2) + 1) * p0) + ((t3 - (2 * t2) + t) * m0) + (((-2 * t3) + (3 * t2)) * p1) + ((t3 - t2) * m1);
    }

    /// <summary>Where that curve leads at a moment.</summary>
    public static Vector2 BezieDir(float t, Vector2 p0, Vector2 p1, Vector2 m0, Vector2 m1)
    {
        var t2 = t * t;
        // The derivative of Bezie by t, so it equals m0 at the start and m1 at the end. Change
        // both formulas together, or the vehicle won't face the way it moves.
        return (((6 * t2) - (6 * t)) * p0) + (((3 * t2) - (4 * t) + 1) * m0) + (((6 * t) - (6 * t2)) * p1) + (((3 * t2) - (2 * t)) * m1);
    }

    float DrivenStep => _moveSpeed * _speedMultiplier * _moveMultiplier * Time.Delta;

    /// <summary>Burns fuel, and lets the engine be heard.</summary>
    static void CountDriving(float distance)
    {
        var world = Game.World;
        world.VehicleMoved(distance);
        world.VehicleCurrentSpeed = Maths.Clamp01(world.VehicleCurrentSpeed + distance);
    }

    /// <summary>The engine calms down by itself.</summary>
    static void Coast() => Game.World.VehicleCurrentSpeed = Maths.Clamp01(Game.World.VehicleCurrentSpeed - Calming);

    void ProcessVehicleMovement(ref Vector3 newPos)
    {
        var vehicle = Game.World.Vehicle!;
        var left = _path.Count == 1 ? Vector3.Distance(Position, _path[0].GetPosition()) : BrakingDistance;
        // Only the last cell brakes, as left stays at BrakingDistance while more follow. At 2 from
        // the end the factor is 0.1 + 0.25 * 2 = 0.6, and the 0.1 keeps the vehicle creeping until
        // it arrives.
        _moveSpeedDesired = vehicle.speed * MapSpeed * GetWorldMapSpeedModifier * (left < BrakingDistance ? 0.1f + (0.25f * left) : 1);
        if (_path[0] != _vPath.curNode || _vPath.t >= CurveEnd)
            FindCurve();
        var step = DrivenStep;
        // A step of 0.5 on a distance of 10 adds 0.05. A curve without length counts as finished,
        // which avoids dividing by zero and makes the next call plan again.
        _vPath.t = _vPath.dist > 0 ? Maths.Clamp01(_vPath.t + (step / _vPath.dist)) : 1;
        CountDriving(step);
        var place = Bezie(_vPath.t, _vPath.p0, _vPath.p1, _vPath.m0, _vPath.m1);
        newPos = new Vector3(place.X, _destinationPosition.Y, place.Y);
        var way = BezieDir(_vPath.t, _vPath.p0, _vPath.p1, _vPath.m0, _vPath.m1);
        // In reverse the curve leads toward the tail, so the direction is turned round to keep the
        // nose in front.
        if (_vPath.moveback)
            (way, _moveSpeedDesired) = (-way, vehicle.speed * BackingSpeed);
        if (way != Vector2.Zero)
            _destinationOrientation = Rotations.Look(new Vector3(way.X, 0, way.Y));
    }

    /// <summary>As wide a curve as the ground allows.</summary>
    void FindCurve()
    {
        var far = Distances.Flat(_destinationPosition - Position).Length();
        if (!CalcBezie(far) && !CalcBezie(far / 2) && !CalcBezie(far / 3))
        {
            var straight = Maths.Normalize(Distances.Flat(_destinationPosition - Position));
            // When all three tries fail, p0, p1 and dist remain from the last of them; only the
            // tangents are replaced, and no cells are checked.
            _vPath.m1 = new Vector2(straight.X, straight.Z);
            (_vPath.m0, _vPath.moveback) = (-_vPath.m1, false);
        }
        _vPath.curNode = _path[0];
    }

    /// <summary>False when the curve leaves the cells that can be driven on.</summary>
    bool CalcBezie(float magnitude)
    {
        var (from, to) = (OnMap(Position), OnMap(_destinationPosition));
        var forward = OnMap(SceneObject.Forward);
        var tangent = MathF.Max(Pathfinder.CellSize, magnitude);
        _vPath = new VehiclePath { p0 = from, p1 = to, dist = Vector2.Distance(from, to), m0 = tangent * forward, m1 = tangent * Unit(to - from) };
        if (Rotations.Angle(SceneObject.Rotation, _destinationOrientation) > BackingAngle)
            BackUp(forward);
        // Tests points about one cell apart and leaves out both ends: with three cells between
        // them, t is near 1/3 and 2/3.
        for (var s = Pathfinder.CellSize; s < _vPath.dist; s += Pathfinder.CellSize)
            if (!CanDriveOn(Bezie(s / _vPath.dist, _vPath.p0, _vPath.p1, _vPath.m0, _vPath.m1)))
                return false;
        return true;
    }

    void BackUp(Vector2 forward)
    {
        var half = Quaternion.Slerp(SceneObject.Rotation, _destinationOrientation, 0.5f);
        var aside = BackingDistance * OnMap(Vector3.Transform(Vector3.UnitZ, half));
        // Behind is preferred; when that place can't be driven on, the opposite one is taken.
        _vPath.p1 = CanDriveOn(_vPath.p0 - aside) ? _vPath.p0 - aside : _vPath.p0 + aside;
        _vPath.dist = Vector2.Distance(_vPath.p0, _vPath.p1);
        (_vPath.m0, _vPath.m1, _vPath.moveback) = (-_vPath.dist * forward, -_vPath.dist * Unit(aside), true);
    }

    static bool CanDriveOn(Vector2 place) =>
        Pathfinder.Instance is var grid && grid != null && grid.FindNode(new Vector3(place.X, 0, place.Y)) is { walkable: true };

    static Vector2 OnMap(Vector3 place) => new(place.X, place.Z);

    /// <summary>
    /// Zero stays zero, since normalizing it would give NaN.
    /// </summary>
    static Vector2 Unit(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);
}
