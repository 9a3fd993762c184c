using System.Numerics;

namespace Zelk;

public sealed partial class Weather
{
    static readonly string ID_SHADER_ATMOSPHERETHICKNESS = "_AtmosphereThickness";
    static readonly string ID_SHADER_SKYTINT = "_SkyTint";
    static readonly string ID_SHADER_GROUNDCOLOR = "_GroundColor";

    /// <summary>After so many frames a changed light has reached all that a reflection shows.</summary>
    const int FramesBeforeReflections = 2;

    static readonly Color IndoorFog = new(0.5f, 0.5f, 0.5f);

    /// <summary>The sun, and at night the moon.</summary>
    Light? _light;

    WeatherSettings? _settings;
    Material? m_SkyboxDay;
    Material? m_SkyboxNight;
    Material? m_Skybox;
    Color _skyBoxColor = new(0.5f, 0.5f, 0.5f);
    AtmosphereEffect? _atmosphereEffect;

    /// <summary>The level is hazy in clear weather too.</summary>
    bool _fog;

    /// <summary>The light has changed, and what mirrors it has not seen that yet.</summary>
    [NonSerialized]
    bool mUpdateGI;

    [NonSerialized]
    int mUpdateGIFrame;

    public ReflectionProbe? probe { get; set; }

    /// <summary>Has reflections drawn anew.</summary>
    public void Invalidate() => (mUpdateGI, mUpdateGIFrame) = (true, 0);

    protected override void OnEnable() => SettingQualityMobile.onSettingsChanged += Invalidate;

    protected override void OnDisable() => SettingQualityMobile.onSettingsChanged -= Invalidate;

    protected override void OnStart()
    {
        // Its colours change by the hour; the asset's must not.
        if (m_SkyboxDay != null)
            m_SkyboxDay = m_SkyboxDay.Copy();
    }

    void Light(bool daytime, bool clearSky)
    {
        var around = Surroundings.Current;
        // The hour's look comes first. Of it, the sun and the light of the sky give way to those of the settings below.
        around.SetHour(mEnableSun ? Game.World.worldTime.SecondsDay / 3600f : 0);
        around.Fog = _fog || _hasRain || _hasFog;
        if (_light != null)
            _light.Enabled = mEnableSun;
        if (mEnableSun)
        {
            m_Skybox = daytime ? m_SkyboxDay : m_SkyboxNight;
            if (_settings != null)
                Shine(around, _settings.GetMixSettings(Game.World.worldTime.SecondsDay));
            Cover(around);
            ShadeClouds(around.CloudShadows, clearSky);
        }
        else
        {
            around.SetAmbient(_skyBoxColor);
            around.FogColor = IndoorFog;
        }
        around.Sky = m_Skybox;
        if (_atmosphereEffect != null)
            _atmosphereEffect.SetVisible(RenderQuality.Level >= 2 && mEnableSun && Pathfinder.Instance.Exists(out var grid) && grid.EnableOutMap);
        Reflect();
    }

    void Shine(Surroundings around, in WeatherSettings.LightSettings now)
    {
        around.SkyLight = (now.skyColor.ToLinear() * now.intensity).ToScreen();
        if (_light != null)
        {
            _light.Color = now.color;
            _light.Intensity = now.intensity * (_hasRain ? 0.669f : _hasFog ? 0.83f : 1);
            _light.SceneObject.LocalRotation = Rotations.Euler(now.dir);
        }
        if (m_Skybox == null || m_Skybox != m_SkyboxDay)
            return;
        m_Skybox.Values.Set(ID_SHADER_ATMOSPHERETHICKNESS, now.atmosphere);
        m_Skybox.Values.Set(ID_SHADER_SKYTINT, now.skyColor);
        m_Skybox.Values.Set(ID_SHADER_GROUNDCOLOR, now.groundColor);
    }

    void ShadeClouds(CloudShadows clouds, bool clearSky)
    {
        var onMap = Game.World.IsOnWorldMap;
        clouds.Visible = onMap && RenderQuality.Level >= 3;
        (clouds.Speed, clouds.Size) = onMap ? (1, 256) : (5, 1024);
        clouds.Layers = onMap ? new Vector4(1, 0, 0, 1)
            : clearSky ? new Vector4(0, 0, 1, 0.5f)
            : _hasRain || _hasFog ? new Vector4(0, 1, 0, 0.5f)
            : new Vector4(1, 0, 0, 0.5f);
    }

    void Reflect()
    {
        if (!mUpdateGI || mUpdateGIFrame++ < FramesBeforeReflections)
            return;
        mUpdateGI = false;
        if (probe != null)
            probe.Render();
    }
}
