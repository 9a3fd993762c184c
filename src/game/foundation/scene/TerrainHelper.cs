/*
 * Overwrites a terrain's drawing settings in place, with shadows and instancing off.
 */
namespace Zelk.Utils;

public static class TerrainHelper
{
    const int LeastPerPatch = 128;

    public static void OptimizeTerrain(Terrain? terrain, int lodLevel, float heightmapPixelError)
    {
        if (terrain == null)
            return;
        terrain.HeightmapMaximumLOD = lodLevel;
        terrain.CastsShadows = false;
        terrain.DrawInstanced = false;
        terrain.HeightmapPixelError = heightmapPixelError;
        // Only ever raises the value: 8 becomes 128, 256 stays, and the resolution is kept.
        if (terrain.DetailResolutionPerPatch < LeastPerPatch)
            terrain.SetDetailResolution(terrain.DetailResolution, LeastPerPatch);
    }
}
