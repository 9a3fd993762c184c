namespace Zelk;

/// <summary>Haze over what lies outside the playable part of the level.</summary>
public sealed class AtmosphereEffect : ScreenSpaceEffect
{
    protected override string Shader => "Atmosphere";

    public override void UpdateMaterial(Material m)
    {
        var grid = Pathfinder.Instance;
        if (grid != null)
            m.Values.Set("_MapOutRect", grid.MapOutRect);
    }
}
