using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Which parts of a map moving things have drawn into. Only these are taken anew from the map of things that stand still,
/// since copying all of it would be a large part of what a frame reads and writes.
/// </summary>
sealed class ShadowTiles
{
    const int Side = 16;

    /// <summary>How far limbs and leaves may reach out of their thing's bounds.</summary>
    const float Reach = 0.5f;

    readonly uint[] rows = new uint[Side];

    public void MarkAll() => Array.Fill(rows, (1u << Side) - 1);

    public void Mark(in Bounds box, in Matrix4x4 toClip)
    {
        var wide = box.Grown(Reach);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var seen = Vector3.Transform(wide.Corner(corner), toClip);
            (low, high) = (Vector2.Min(low, new Vector2(seen.X, seen.Y)), Vector2.Max(high, new Vector2(seen.X, seen.Y)));
        }
        var (left, right) = (TileOf(low.X), TileOf(high.X));
        for (var row = TileOf(low.Y); row <= TileOf(high.Y); row++)
            for (var column = left; column <= right; column++)
                rows[row] |= 1u << column;
    }

    /// <summary>Copies what was marked, and forgets it.</summary>
    public void Restore(DepthMap still, DepthMap whole)
    {
        var size = still.Size;
        for (var row = 0; row < Side; row++)
        {
            for (var from = 0; from < Side; from++)
            {
                if ((rows[row] & (1u << from)) == 0)
                    continue;
                var to = from + 1;
                while (to < Side && (rows[row] & (1u << to)) != 0)
                    to++;
                still.CopyPart(whole, from * size / Side, row * size / Side, to * size / Side, (row + 1) * size / Side);
                from = to;
            }
            rows[row] = 0;
        }
    }

    static int TileOf(float clip) => (int)Math.Clamp(((clip * 0.5f) + 0.5f) * Side, 0, Side - 1);
}
