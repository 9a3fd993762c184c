namespace Zelk;

public enum WeatherMode
{
    /// <summary>Rain, fog or neither, as luck has it.</summary>
    Auto,
    RainCloudly,
    Clear,
}
