using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>Whether two colliders share any space. Surfaces count as the hull around them.</summary>
static class Overlap
{
    public static bool Test(Collider a, Collider b)
    {
        a.Refresh();
        b.Refresh();
        // Near the world's origin the numbers keep more digits.
        var origin = b.Bounds.Center;
        return NarrowPhase.Overlap(new Hull(a, origin), new Hull(b, origin), JQuaternion.Identity, JVector.Zero);
    }

    readonly struct Hull(Collider collider, Vector3 origin) : ISupportMappable
    {
        public void SupportMap(in JVector direction, out JVector result)
        {
            var found = collider.Furthest(new Vector3(direction.X, direction.Y, direction.Z)) - origin;
            result = new JVector(found.X, found.Y, found.Z);
        }

        public void GetCenter(out JVector point)
        {
            var middle = collider.Bounds.Center - origin;
            point = new JVector(middle.X, middle.Y, middle.Z);
        }
    }
}
