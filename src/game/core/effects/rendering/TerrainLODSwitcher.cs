/*
 * Waits one frame after every enabling, then passes the Terrain that Get finds, with the two
 * public settings, to TerrainHelper.OptimizeTerrain.
 */
using Zelk.Utils;

namespace Zelk.Render;

/// <summary>Has the ground beside it drawn more coarsely.</summary>
public sealed class TerrainLODSwitcher : Component
{
    public int _lodLevel = 1;
    public float _heightmapPixelError = 60;

    protected override void OnEnable() => StartRoutine(Switch());

    IEnumerator<Wait> Switch()
    {
        yield return Wait.NextFrame;
        TerrainHelper.OptimizeTerrain(Get<Terrain>(), _lodLevel, _heightmapPixelError);
    }
}
