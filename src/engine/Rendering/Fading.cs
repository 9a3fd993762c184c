namespace Zelk.Engine;

/// <summary>The light beside it flares up and is gone, as that of a shot or a blast.</summary>
public sealed class Fading : Component
{
    [NonSerialized]
    Light? light;

    [NonSerialized]
    float full;

    [NonSerialized]
    float age;

    public float Seconds { get; set; } = 0.3f;

    protected internal override void OnStart()
    {
        light = Get<Light>();
        full = light == null ? 0 : light.Intensity;
    }

    protected internal override void OnStep()
    {
        if (light == null)
            return;
        age += Time.Delta;
        var left = Maths.Clamp01(1 - (age / MathF.Max(Seconds, 0.01f)));
        light.Intensity = full * left * left;
    }
}
