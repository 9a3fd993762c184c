namespace Zelk.Engine;

/// <summary>How hard the wind blows. Whoever moves leaves by it counts "_WindMain" up in <see cref="Graphics.Globals"/>.</summary>
public sealed class WindSource : Component
{
    public float Main { get; set; } = 1;
}
