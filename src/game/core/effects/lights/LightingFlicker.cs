namespace Zelk;

/// <summary>A flash that flickers for a moment and goes out.</summary>
public sealed class LightingFlicker : Component
{
    public float LightMin = 0.5f;
    public float LightMax = 1;

    /// <summary>The share of frames in full light.</summary>
    public float Percent = 0.95f;

    /// <summary>Seconds until it goes out.</summary>
    public float LightingTime = 1;

    [NonSerialized]
    Light? _light;

    protected override void OnStart() => _light = Get<Light>();

    protected override void OnStep()
    {
        LightingTime -= Time.Delta;
        if (_light == null)
            return;
        if (LightingTime < 0)
            _light.Enabled = Enabled = false;
        else
            _light.Intensity = Rand.ForShow.Value > Percent ? LightMin : LightMax;
    }
}
