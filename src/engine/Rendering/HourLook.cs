using System.Numerics;

namespace Zelk.Engine;

/// <summary>How the world looks at one time of day.</summary>
sealed record HourLook
{
    public Vector3 SunDirection { get; init; }

    public Color SunColor { get; init; }

    public Color SkyLight { get; init; }

    public Color SideLight { get; init; }

    public Color GroundLight { get; init; }

    public Color FogColor { get; init; }

    public float FogDensity { get; init; }

    public float FogStart { get; init; }

    public float FogTop { get; init; }

    public float FogThinning { get; init; }

    public Grade Grade { get; init; } = new();

    /// <summary>A warm sun well above the horizon, three times as strong as the cool sky.</summary>
    public static HourLook Noon { get; } = new()
    {
        SunDirection = From(222, 54),
        SunColor = Light(1.66f, 1.54f, 1.38f),
        SkyLight = Light(0.3f, 0.43f, 0.63f),
        SideLight = Light(0.36f, 0.4f, 0.45f),
        GroundLight = Light(0.34f, 0.26f, 0.18f),
        FogColor = Light(0.43f, 0.47f, 0.41f),
        FogDensity = 0.0042f,
        FogStart = 26,
        FogTop = 0,
        FogThinning = 0.05f,
        Grade = new Grade { Exposure = 1.08f, Lift = new Color(0, 0.001f, 0.006f) },
    };

    /// <summary>Blue light from the sky, a weak red sun; lamps carry the picture.</summary>
    public static HourLook Dusk { get; } = new()
    {
        SunDirection = From(165, 22),
        SunColor = Light(0.4f, 0.19f, 0.14f),
        SkyLight = Light(0.16f, 0.32f, 0.66f),
        SideLight = Light(0.12f, 0.2f, 0.36f),
        GroundLight = Light(0.07f, 0.08f, 0.12f),
        FogColor = Light(0.063f, 0.1f, 0.146f),
        FogDensity = 0.016f,
        FogStart = 18,
        FogTop = 0.3f,
        FogThinning = 0.3f,
        Grade = new Grade { Glow = 0.6f },
    };

    public static HourLook Night { get; } = new()
    {
        SunDirection = From(140, 50),
        SunColor = Light(0.07f, 0.1f, 0.16f),
        SkyLight = Light(0.05f, 0.085f, 0.17f),
        SideLight = Light(0.035f, 0.055f, 0.11f),
        GroundLight = Light(0.02f, 0.025f, 0.04f),
        FogColor = Light(0.012f, 0.02f, 0.036f),
        FogDensity = 0.02f,
        FogStart = 18,
        FogTop = 0.5f,
        FogThinning = 0.25f,
        Grade = new Grade { Glow = 0.7f, Exposure = 1.25f },
    };

    static readonly (float Hour, HourLook Look)[] Day =
    [
        (0, Night), (4.5f, Night), (6, Dusk), (8.5f, Noon), (17, Noon), (20, Dusk), (22.5f, Night), (24, Night),
    ];

    public static HourLook At(float hour)
    {
        hour = Maths.Repeat(hour, 24);
        var i = 1;
        while (Day[i].Hour < hour)
            i++;
        var (a, b) = (Day[i - 1], Day[i]);
        return Between(a.Look, b.Look, (hour - a.Hour) / (b.Hour - a.Hour));
    }

    public void Apply(Surroundings to)
    {
        (to.SunDirection, to.SunColor) = (SunDirection, SunColor);
        (to.SkyLight, to.SideLight, to.GroundLight) = (SkyLight, SideLight, GroundLight);
        (to.FogColor, to.FogDensity, to.FogStart) = (FogColor, FogDensity, FogStart);
        (to.FogTop, to.FogThinning, to.Grade) = (FogTop, FogThinning, Grade);
    }

    static Color Light(float r, float g, float b) => new Color(r, g, b).ToScreen();

    static HourLook Between(HourLook a, HourLook b, float t) => t <= 0 || a == b ? a : t >= 1 ? b : new HourLook
    {
        SunDirection = Maths.Normalize(Vector3.Lerp(a.SunDirection, b.SunDirection, t)),
        SunColor = Color.Lerp(a.SunColor, b.SunColor, t),
        SkyLight = Color.Lerp(a.SkyLight, b.SkyLight, t),
        SideLight = Color.Lerp(a.SideLight, b.SideLight, t),
        GroundLight = Color.Lerp(a.GroundLight, b.GroundLight, t),
        FogColor = Color.Lerp(a.FogColor, b.FogColor, t),
        FogDensity = Maths.Lerp(a.FogDensity, b.FogDensity, t),
        FogStart = Maths.Lerp(a.FogStart, b.FogStart, t),
        FogTop = Maths.Lerp(a.FogTop, b.FogTop, t),
        FogThinning = Maths.Lerp(a.FogThinning, b.FogThinning, t),
        Grade = Grade.Lerp(a.Grade, b.Grade, t),
    };

    /// <summary>The way light takes that comes from an azimuth (0 right, 90 ahead) and a height, in degrees.</summary>
    static Vector3 From(float azimuth, float height)
    {
        var (a, h) = (azimuth * MathF.PI / 180, height * MathF.PI / 180);
        return -new Vector3(MathF.Cos(a) * MathF.Cos(h), MathF.Sin(h), MathF.Sin(a) * MathF.Cos(h));
    }
}
