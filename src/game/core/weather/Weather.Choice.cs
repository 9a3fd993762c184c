namespace Zelk;

public sealed partial class Weather
{
    const int HoursOfSameWeather = 4;

    /// <summary>So many draws of nine leave it dry and clear.</summary>
    const int DryDraws = 7;

    /// <summary>
    /// One order of spells out of many. In this one newcomers arrive in the dry, find fog on their second morning, and rain
    /// before that evening.
    /// </summary>
    const int Order = 33065;

    readonly List<WeatherModeMask> cachedMask = [];

    WeatherModeMask Choose(out bool clearSky)
    {
        clearSky = _weatherMode == WeatherMode.Clear;
        return _weatherMode switch
        {
            WeatherMode.RainCloudly => WeatherModeMask.Rain,
            WeatherMode.Auto => Draw(out clearSky),
            _ => 0,
        };
    }

    // The same hours always have the same weather, and nobody else's luck changes by it.
    WeatherModeMask Draw(out bool clearSky)
    {
        cachedMask.Clear();
        foreach (var kind in (ReadOnlySpan<WeatherModeMask>)[WeatherModeMask.Rain, WeatherModeMask.Fog])
            if ((_weatherModeMask & kind) != 0)
                cachedMask.Add(kind);
        var state = Rand.State;
        Rand.Seed((Game.World.worldTime.Hours + 68) / HoursOfSameWeather * Order);
        var draw = Rand.Range(-DryDraws, cachedMask.Count);
        Rand.State = state;
        clearSky = draw < 0 && draw % 2 != 0;
        return draw < 0 ? 0 : cachedMask[draw];
    }
}
