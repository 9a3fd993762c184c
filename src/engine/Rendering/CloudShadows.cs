using System.Numerics;

namespace Zelk.Engine;

/// <summary>Shadows of clouds that drift over the ground with the wind.</summary>
public sealed class CloudShadows
{
    public bool Visible { get; set; }

    /// <summary>How dark each kind is, 0 to 1: scattered clouds, a closed cover, single small ones, thin veils.</summary>
    public Vector4 Layers { get; set; } = new(1, 0, 0, 0);

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 3;

    /// <summary>After so many units the clouds repeat.</summary>
    public float Size { get; set; } = 84;

    internal bool AreSeen => Visible && Layers != Vector4.Zero;

    /// <summary>The part of a whole picture of clouds that a unit covers, and how far they have drifted.</summary>
    internal Vector4 Place(double now, Vector2 wind)
    {
        var size = MathF.Max(Size, 1);
        var drift = Maths.Normalize(wind) * (float)(now * Speed / size % 1024);
        return new Vector4(1 / size, -drift.X, -drift.Y, 0);
    }
}
