namespace Zelk.Engine;

/// <summary>Makes the light beside it burn like a flame.</summary>
public sealed class Flicker : Component
{
    Light? light;

    /// <summary>Seconds by which it burns ahead of others.</summary>
    [NonSerialized]
    float ahead;

    /// <summary>The part of the light's strength that comes and goes.</summary>
    public float Strength { get; set; } = 0.2f;

    /// <summary>What the light gives when it burns highest; its own strength at first.</summary>
    public float Full { get; set; } = -1;

    protected internal override void OnStart()
    {
        light = Get<Light>();
        // By its place, so that it burns alike whatever else there is.
        ahead = (SceneObject.Position.X * 3.7f) + (SceneObject.Position.Z * 5.3f);
        if (Full < 0 && light != null)
            Full = light.Intensity;
    }

    protected internal override void OnStep()
    {
        if (light == null)
            return;
        var now = (float)(Time.Now % 1000) + ahead;
        // Three waves that never meet look restless without a random draw.
        var wave = (MathF.Sin(now * 9.1f) * 0.4f) + (MathF.Sin(now * 15.7f) * 0.3f) + (MathF.Sin(now * 4.3f) * 0.3f);
        light.Intensity = Full * (1 - (Strength * 0.5f * (1 - wave)));
    }
}
