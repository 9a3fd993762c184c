namespace Zelk.Engine;

/// <summary>The last pass from light to picture.</summary>
public sealed record Grade
{
    public float Exposure { get; init; } = 1;

    /// <summary>How far bright things shine into their surroundings.</summary>
    public float Glow { get; init; } = 0.5f;

    public float Contrast { get; init; } = 0.25f;

    public float Saturation { get; init; } = 1.05f;

    /// <summary>Added where the picture is dark.</summary>
    public Color Lift { get; init; } = new(0, 0, 0);

    public Color Gain { get; init; } = Color.White;

    public float Vignette { get; init; } = 0.12f;

    public static Grade Lerp(Grade a, Grade b, float t) => new()
    {
        Exposure = Maths.Lerp(a.Exposure, b.Exposure, t),
        Glow = Maths.Lerp(a.Glow, b.Glow, t),
        Contrast = Maths.Lerp(a.Contrast, b.Contrast, t),
        Saturation = Maths.Lerp(a.Saturation, b.Saturation, t),
        Lift = Color.Lerp(a.Lift, b.Lift, t),
        Gain = Color.Lerp(a.Gain, b.Gain, t),
        Vignette = Maths.Lerp(a.Vignette, b.Vignette, t),
    };
}
