namespace Zelk;

/// <summary>Shows what lies below its object only in one kind of weather.</summary>
public sealed class WeatherComponent : Component
{
    public WeatherType _weatherType;

    public enum WeatherType
    {
        /// <summary>Without rain.</summary>
        Sunny,
        Foggy,
        Rain,
    }

    protected override void OnStep()
    {
        var weather = Game.World.Weather;
        var active = _weatherType switch
        {
            WeatherType.Foggy => weather.HasFog,
            WeatherType.Rain => weather.HasRain,
            _ => !weather.HasRain,
        };
        for (var i = 0; i < SceneObject.Children.Count; i++)
            SceneObject.Children[i].SetActive(active);
    }
}
