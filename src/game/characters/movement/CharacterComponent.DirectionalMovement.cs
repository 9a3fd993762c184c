/*
 * Holds the push of a stick, which Steering keeps and CharacterComponent passes on by reference.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Where a stick points.</summary>
    public struct DirectionalMovement
    {
        public float x;
        public float y;

        public readonly bool NeedMove => !Maths.Near(x, 0) || !Maths.Near(y, 0);

        public readonly Vector3 GetDirection => new(x, 0, y);

        /// <summary>
        /// Capped at 1, so a diagonal push of (1, 1), about 1.41 long, is no faster.
        /// </summary>
        public readonly float Speed => Maths.Clamp01(MathF.Sqrt((x * x) + (y * y)));

        public void Set(float x, float y) => (this.x, this.y) = (x, y);

        public void Reset() => Set(0, 0);
    }
}
