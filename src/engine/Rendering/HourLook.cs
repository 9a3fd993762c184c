using System.Numerics;

namespace Zelk.Engine;

/// <summary>How the world looks at one time of day; plain daylight where nothing else is said. Colours are amounts of light.</summary>
public sealed record HourLook
{
    /// <summary>Where the sun stands, in degrees: its azimuth (0 right, 90 ahead) and its height.</summary>
    public Vector2 Sun { get; init; } = new(225, 50);

    public Color SunColor { get; init; } = new(1.5f, 1.5f, 1.5f);

    public Color SkyLight { get; init; } = new(0.4f, 0.4f, 0.4f);

    public Color SideLight { get; init; } = new(0.4f, 0.4f, 0.4f);

    public Color GroundLight { get; init; } = new(0.3f, 0.3f, 0.3f);

    public Color FogColor { get; init; } = new(0.5f, 0.5f, 0.5f);

    public float FogDensity { get; init; }

    public float FogStart { get; init; }

    public float FogTop { get; init; }

    public float FogThinning { get; init; }

    public Grade Grade { get; init; } = new();

    /// <summary>The way the sun shines.</summary>
    Vector3 SunDirection
    {
        get
        {
            var (a, h) = (Sun.X * MathF.PI / 180, Sun.Y * MathF.PI / 180);
            return -new Vector3(MathF.Cos(a) * MathF.Cos(h), MathF.Sin(h), MathF.Sin(a) * MathF.Cos(h));
        }
    }

    public void Apply(Surroundings to)
    {
        to.SunDirection = SunDirection;
        (to.SunColor, to.SkyLight) = (SunColor.ToScreen(), SkyLight.ToScreen());
        (to.SideLight, to.GroundLight) = (SideLight.ToScreen(), GroundLight.ToScreen());
        (to.FogColor, to.FogDensity, to.FogStart) = (FogColor.ToScreen(), FogDensity, FogStart);
        (to.FogTop, to.FogThinning, to.Grade) = (FogTop, FogThinning, Grade);
    }

    /// <summary>Applies a look that is on its way to the next one. Colours run into each other as on screen.</summary>
    public void Apply(Surroundings to, HourLook next, float t)
    {
        to.SunDirection = Maths.Normalize(Vector3.Lerp(SunDirection, next.SunDirection, t));
        to.SunColor = Mix(SunColor, next.SunColor);
        to.SkyLight = Mix(SkyLight, next.SkyLight);
        to.SideLight = Mix(SideLight, next.SideLight);
        to.GroundLight = Mix(GroundLight, next.GroundLight);
        to.FogColor = Mix(FogColor, next.FogColor);
        to.FogDensity = Maths.Lerp(FogDensity, next.FogDensity, t);
        to.FogStart = Maths.Lerp(FogStart, next.FogStart, t);
        to.FogTop = Maths.Lerp(FogTop, next.FogTop, t);
        to.FogThinning = Maths.Lerp(FogThinning, next.FogThinning, t);
        to.Grade = Grade.Lerp(Grade, next.Grade, t);

        Color Mix(Color a, Color b) => Color.Lerp(a.ToScreen(), b.ToScreen(), t);
    }
}
