using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    public DirectionalMovement directioanlRequest;

    /// <summary>A stick or the keys push the character.</summary>
    public bool HasDirectionalMove => directioanlRequest.x != 0 || directioanlRequest.y != 0;

    /// <summary>To the right and forward, seen from the camera.</summary>
    public void SetDirectionalMove(float x, float y) => directioanlRequest.Set(x, y);

    /// <summary>Where a stick points.</summary>
    public struct DirectionalMovement
    {
        public float x;
        public float y;

        public readonly bool NeedMove => !Maths.Near(x, 0) || !Maths.Near(y, 0);

        public readonly Vector3 GetDirection => new(x, 0, y);

        public readonly float Speed => Maths.Clamp01(MathF.Sqrt((x * x) + (y * y)));

        public void Set(float x, float y) => (this.x, this.y) = (x, y);

        public void Reset() => Set(0, 0);
    }
}
