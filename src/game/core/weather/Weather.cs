namespace Zelk;

/// <summary>Day and night, and what falls from the sky. Rules ask for its flags.</summary>
public sealed partial class Weather : Component
{
    /// <summary>The level is outdoors.</summary>
    bool mEnableSun = true;

    WeatherMode _weatherMode;
    WeatherModeMask _weatherModeMask;

    /// <summary>A level has said what it is like; until then the light is left to others.</summary>
    [NonSerialized]
    bool _lights;

    [NonSerialized]
    bool _isDay;

    [NonSerialized]
    bool _hasRain;

    [NonSerialized]
    bool _hasFog;

    /// <summary>It is day outdoors; indoors it never is.</summary>
    public bool IsDay => _isDay;

    public bool HasRain => _hasRain;

    public bool HasFog => _hasFog;

    public bool IsOutdoor => mEnableSun;

    public static bool GetDay(int hours) => hours is >= 6 and <= 20;

    public void SunEnabled(bool enableSun) => mEnableSun = enableSun;

    /// <summary>Takes over the sky and the weather of a level.</summary>
    public void Invalidate(Material? skybox, WeatherMode weatherMode, WeatherModeMask weatherModeMask, bool fog, Color skyBoxColor)
    {
        (m_Skybox, _skyBoxColor, _fog) = (skybox, skyBoxColor, fog);
        (_weatherMode, _weatherModeMask) = (weatherMode, weatherModeMask);
        _windTime = 0;
        _lights = true;
        Invalidate();
    }

    public void UpdateDay(bool day)
    {
        if (_isDay == day)
            return;
        _isDay = day;
        Invalidate();
    }

    /// <summary>The step of each frame.</summary>
    public void UpdateTime(bool daytime)
    {
        UpdateDay(mEnableSun && daytime);
        var clearSky = true;
        var kind = mEnableSun ? Choose(out clearSky) : 0;
        (_hasRain, _hasFog) = (kind == WeatherModeMask.Rain, kind == WeatherModeMask.Fog);
        Blow(daytime);
        EnableRain(_hasRain);
        if (_hasRain)
            Rain();
        if (_lights)
            Light(daytime, clearSky);
    }
}
