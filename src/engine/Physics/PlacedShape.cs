/*
 * Lets the physics library see a rounded box that is shifted and turned against its body, by
 * answering its support queries in the body's space.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>A rounded box at its place within a simulated body.</summary>
sealed class PlacedShape : RigidBodyShape
{
    readonly RoundedBox shape;
    readonly Vector3 place;
    readonly Quaternion turn;

    public PlacedShape(RoundedBox shape, Vector3 place, Quaternion turn)
    {
        (this.shape, this.place, this.turn) = (shape, place, turn);
        // Comes after the fields are set, since the bounding box depends on them.
        UpdateWorldBoundingBox();
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        // A direction is only turned; the point found is turned back and shifted as well.
        var local = Vector3.Transform(direction.ToVector(), Quaternion.Conjugate(turn));
        shape.SupportMap(local.ToJitter(), out var point);
        result = (place + Vector3.Transform(point.ToVector(), turn)).ToJitter();
    }

    public override void GetCenter(out JVector point) => point = place.ToJitter();
}
