using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// The light and air around everything: sky, fog, wind and the tone of the picture.
/// Colours are as on screen and may exceed 1; a white surface under white light looks white.
/// </summary>
public sealed class Surroundings : Service
{
    HourLooks looks = new();

    public static Surroundings Current => App.Current.Get<Surroundings>();

    /// <summary>The way the sun shines where no directional light is in the scene.</summary>
    public Vector3 SunDirection { get; set; } = new(0.4f, -0.8f, 0.45f);

    public Color SunColor { get; set; }

    public Color SkyLight { get; set; }

    /// <summary>What upright walls get from the horizon.</summary>
    public Color SideLight { get; set; }

    /// <summary>What the ground throws back from below.</summary>
    public Color GroundLight { get; set; }

    public bool Fog { get; set; } = true;

    public Color FogColor { get; set; }

    public float FogDensity { get; set; }

    /// <summary>Up to this distance the air is clear.</summary>
    public float FogStart { get; set; }

    /// <summary>Above this height the fog thins.</summary>
    public float FogTop { get; set; }

    public float FogThinning { get; set; }

    /// <summary>A material of the shader "Sky", whose "_SkyTint", "_GroundColor" and "_AtmosphereThickness" change the hour's sky.</summary>
    public Material? Sky { get; set; }

    public Vector2 WindDirection { get; set; } = new(0.8f, 0.6f);

    public CloudShadows CloudShadows { get; } = new();

    public Grade Grade { get; set; } = new();

    /// <summary>The light of an hour, 0 to 24, from "HourLooks": night, dawn, day and dusk run into each other.</summary>
    public void SetHour(float hour) => looks.Apply(this, hour);

    /// <summary>Takes the light from above; walls get a little less of it, and the ground throws some back.</summary>
    public void SetAmbient(Color sky)
    {
        var light = sky.ToLinear();
        var grey = (light.R + light.G + light.B) / 3;
        SkyLight = sky;
        SideLight = Color.Lerp(light, new Color(grey, grey, grey), 0.55f).ToScreen();
        GroundLight = new Color(grey * 0.72f, grey * 0.57f, grey * 0.42f).ToScreen();
    }

    protected override void OnBegin()
    {
        if (App.Assets.HasFile("HourLooks.asset") && App.Assets.Load<HourLooks>("HourLooks") is { } loaded)
            looks = loaded;
        SetHour(12);
    }
}
