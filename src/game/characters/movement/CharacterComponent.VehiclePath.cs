using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>The curve on which a vehicle drives to the next cell of its path.</summary>
    public struct VehiclePath
    {
        public Node? curNode;
        public Vector2 p0;
        public Vector2 p1;
        public Vector2 m0;
        public Vector2 m1;
        public float dist;

        /// <summary>How far along the curve, 0 to 1.</summary>
        public float t;

        public bool moveback;
    }
}
