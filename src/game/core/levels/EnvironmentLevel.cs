namespace Zelk;

/// <summary>Tells the weather and the feet what kind of place a level is.</summary>
public sealed class EnvironmentLevel : Component
{
    /// <summary>The place is outdoors.</summary>
    public bool EnableSun = true;

    public bool EnableFog;
    public WeatherMode weatherMode;
    public WeatherModeMask weatherMask = WeatherModeMask.Rain | WeatherModeMask.Fog;

    /// <summary>What steps sound like where nothing else is said.</summary>
    public CreatureProto.SoundsData.GroundType Ground;

    public Material? m_Skybox;
    public Color _skyBoxColor = new(0.5f, 0.5f, 0.5f);

    public void ApplyFog(bool fog)
    {
        EnableFog = fog;
        Game.World.Weather.Invalidate(m_Skybox, weatherMode, weatherMask, EnableFog, _skyBoxColor);
    }

    protected override void OnStart()
    {
        Game.World.GroundType = Ground;
        Game.World.Weather.SunEnabled(EnableSun);
        ApplyFog(EnableFog);
    }
}
