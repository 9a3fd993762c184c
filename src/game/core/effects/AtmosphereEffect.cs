using System.Numerics;

namespace Zelk;

/// <summary>Haze over what lies outside the playable part of the level.</summary>
public sealed class AtmosphereEffect : ScreenSpaceEffect
{
    protected override string Shader => "Atmosphere";

    /// <summary>The haze begins at the level's edge: it is seen when a corner of the view lies beyond.</summary>
    protected override bool IsNeeded(Camera camera)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return true;
        var inside = grid.MapOutRect * Pathfinder.CellSize;
        for (var corner = 0; corner < 4; corner++)
        {
            var ray = camera.ViewportToRay(new Vector2(corner & 1, corner >> 1));
            var far = ray.Direction.Y < 0 ? -ray.Origin.Y / ray.Direction.Y : float.PositiveInfinity;
            var (x, z) = (ray.At(far).X - inside.X, ray.At(far).Z - inside.Y);
            if (!(x >= 0 && z >= 0 && x <= inside.Z && z <= inside.W))
                return true;
        }
        return false;
    }

    public override void UpdateMaterial(Material m)
    {
        var grid = Pathfinder.Instance;
        if (grid != null)
            m.Values.Set("_MapOutRect", grid.MapOutRect);
    }
}
