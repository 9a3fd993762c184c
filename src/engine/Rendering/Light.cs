namespace Zelk.Engine;

public enum LightKind
{
    Directional,
    Point,
    Spot,
}

/// <summary>Shines along the object's forward direction (directional and spot) or all around.</summary>
public sealed class Light : Component
{
    public LightKind Kind { get; set; } = LightKind.Point;

    public Color Color { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    public float Range { get; set; } = 10;

    /// <summary>The whole cone of a spot light, in degrees.</summary>
    public float SpotAngle { get; set; } = 60;

    /// <summary>The part of the cone in full light.</summary>
    public float InnerAngle { get; set; } = 30;

    public bool Shadows { get; set; }

    /// <summary>Kept only: every light is worked out for each pixel.</summary>
    public bool PerPixel { get; set; } = true;

    /// <summary>How far the air around a lamp glows, in units.</summary>
    public float Halo { get; set; }

    protected internal override void OnCreate() => App.Current.Get<Stage>().AllLights.Add(this);

    protected internal override void OnDestroy() => App.Current.Get<Stage>().AllLights.Remove(this);

    protected internal override void OnEnable() => App.Current.Get<Stage>().Lights.Add(this);

    protected internal override void OnDisable() => App.Current.Get<Stage>().Lights.Remove(this);
}
