namespace Zelk;

/// <summary>How finely a level's ground may be drawn. Our grounds are plain models, which have no finer or coarser form.</summary>
public sealed class Terrain : Component
{
    public int HeightmapMaximumLOD;
    public float HeightmapPixelError = 5;
    public bool CastsShadows = true;
    public bool DrawInstanced;
    public int DetailResolution = 1024;
    public int DetailResolutionPerPatch = 8;
    public float DetailObjectDistance = 80;
    public bool DrawTreesAndFoliage = true;
    public float BasemapDistance = 1000;

    public void SetDetailResolution(int resolution, int perPatch) => (DetailResolution, DetailResolutionPerPatch) = (resolution, perPatch);
}
