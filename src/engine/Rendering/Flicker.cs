namespace Zelk.Engine;

/// <summary>Makes the light beside it burn like a flame.</summary>
public sealed class Flicker : Component
{
    Light? light;
    float full;

    /// <summary>The part of the light's strength that comes and goes.</summary>
    public float Strength { get; set; } = 0.2f;

    protected internal override void OnStart()
    {
        light = Get<Light>();
        full = light == null ? 0 : light.Intensity;
    }

    protected internal override void OnStep()
    {
        if (light == null)
            return;
        var now = (float)(Time.Now % 1000) + (Id % 100);
        // Three waves that never meet look restless without a random draw.
        var wave = (MathF.Sin(now * 9.1f) * 0.4f) + (MathF.Sin(now * 15.7f) * 0.3f) + (MathF.Sin(now * 4.3f) * 0.3f);
        light.Intensity = full * (1 - (Strength * 0.5f * (1 - wave)));
    }
}
