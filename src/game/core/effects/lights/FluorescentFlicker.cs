namespace Zelk;

/// <summary>A tube that stutters: its surface, its light and its buzz. No level has one yet: it waits for authors.</summary>
public sealed class FluorescentFlicker : Component
{
    public float EmissionMin = 0.4f;
    public float EmissionMax = 0.5f;
    public float LightMin = 0.5f;
    public float LightMax = 1;

    /// <summary>The share of frames in full light.</summary>
    public float Percent = 0.95f;

    /// <summary>Kept for tubes that name it; they stutter by chance alone.</summary>
    public float SinTime = 2;

    AudioClip? _audioClip;
    Light? _light;

    [NonSerialized]
    Material? _material;

    [NonSerialized]
    AudioSource? _audioSource;

    protected override void OnStart()
    {
        if (Get<Renderer>().Exists(out var renderer))
            _material = renderer.OwnMaterial();
        _audioSource = Get<AudioSource>();
    }

    protected override void OnStep()
    {
        var fails = Rand.ForShow.Value > Percent;
        var glow = fails ? EmissionMin : EmissionMax;
        if (_material != null)
            _material.Values.Set("_EmissionColor", new Color(glow, glow, glow));
        if (_light != null)
            _light.Intensity = fails ? LightMin : LightMax;
        if (fails && _audioSource != null)
            _audioSource.PlayOnce(_audioClip);
    }
}
