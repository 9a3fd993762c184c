namespace Zelk;

public enum WeatherMode
{
    Auto,
    RainCloudly,
    Clear,
}

[Flags]
public enum WeatherModeMask
{
    Rain = 1,
    Fog = 2,
}

/// <summary>Day and night, and what falls from the sky. Rules ask for its flags.</summary>
public sealed class Weather : Component
{
    const int HoursOfSameWeather = 4;

    bool mEnableSun = true;
    WeatherMode _weatherMode;
    WeatherModeMask _weatherModeMask;

    /// <summary>A level has said what it is like; until then the light is left to others.</summary>
    [NonSerialized]
    bool _lights;

    public Material? m_Skybox { get; private set; }

    public Color _skyBoxColor { get; private set; }

    public bool _fog { get; private set; }

    /// <summary>It is day outdoors; indoors it never is.</summary>
    [field: NonSerialized]
    public bool IsDay { get; private set; }

    [field: NonSerialized]
    public bool HasRain { get; private set; }

    [field: NonSerialized]
    public bool HasFog { get; private set; }

    public bool IsOutdoor => mEnableSun;

    public static bool GetDay(int hours) => hours is >= 6 and <= 20;

    public void SunEnabled(bool enableSun) => mEnableSun = enableSun;

    /// <summary>Takes over the sky and the weather of a level.</summary>
    public void Invalidate(Material? skybox, WeatherMode weatherMode, WeatherModeMask weatherModeMask, bool fog, Color skyBoxColor)
    {
        m_Skybox = skybox;
        _weatherMode = weatherMode;
        _weatherModeMask = weatherModeMask;
        _fog = fog;
        _skyBoxColor = skyBoxColor;
        _lights = true;
        Invalidate();
    }

    /// <summary>Has the light worked out anew.</summary>
    public void Invalidate()
    {
    }

    public void UpdateDay(bool day)
    {
        if (IsDay == day)
            return;
        IsDay = day;
        Invalidate();
    }

    /// <summary>The step of each frame.</summary>
    public void UpdateTime(bool daytime)
    {
        UpdateDay(mEnableSun && daytime);
        var kind = mEnableSun ? Choose() : 0;
        HasRain = kind == WeatherModeMask.Rain;
        HasFog = kind == WeatherModeMask.Fog;
        if (_lights)
            Light();
    }

    void Light()
    {
        var around = Surroundings.Current;
        around.SetHour(mEnableSun ? Game.World.worldTime.SecondsDay / 3600f : 0);
        around.Fog = _fog || HasRain || HasFog;
        if (!mEnableSun)
            around.SetAmbient(_skyBoxColor);
    }

    WeatherModeMask Choose() => _weatherMode switch
    {
        WeatherMode.RainCloudly => WeatherModeMask.Rain,
        WeatherMode.Auto => Draw(),
        _ => 0,
    };

    // The same hours always have the same weather, and nobody else's luck changes by it.
    WeatherModeMask Draw()
    {
        var rain = (_weatherModeMask & WeatherModeMask.Rain) != 0;
        var fog = (_weatherModeMask & WeatherModeMask.Fog) != 0;
        var state = Rand.State;
        Rand.Seed((Game.World.worldTime.Hours + 68) / HoursOfSameWeather);
        var draw = Rand.Range(-7, (rain ? 1 : 0) + (fog ? 1 : 0));
        Rand.State = state;
        if (draw < 0)
            return 0;
        return rain && draw == 0 ? WeatherModeMask.Rain : WeatherModeMask.Fog;
    }
}
