namespace Zelk;

/// <summary>Tells the weather and the feet what kind of place a level is.</summary>
public sealed class EnvironmentLevel : Component
{
    /// <summary>The place is outdoors.</summary>
    public bool EnableSun = true;

    public bool EnableFog;
    public WeatherMode weatherMode;
    [EnumFlags]
    public WeatherModeMask weatherMask = WeatherModeMask.Rain | WeatherModeMask.Fog;

    /// <summary>What steps sound like where nothing else is said.</summary>
    public CreatureProto.SoundsData.GroundType Ground;

    public Material? m_Skybox;
    public Color _skyBoxColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>Kept with the level only: models bring their soft shadows along in their colours.</summary>
    public AmbientOcclusionSettings _ambientOcclusionSettings = new();

    /// <summary>How windy the place is.</summary>
    public float _windScale = 1;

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
        Game.World.Weather.SetWindScale(_windScale);
    }

    public sealed class AmbientOcclusionSettings
    {
        public float radius = 0.9f;
        public float bias;
        public float powerExponent = 1;
        public bool enableBlur = true;
        public float blurSharpness = 1;
        public BlurRadiusMode blurRadiusMode;

        public enum BlurRadiusMode
        {
            BlurRadius2,
            BlurRadius4,
            BlurRadius8,
        }
    }
}
