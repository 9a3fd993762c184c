namespace Zelk;

/// <summary>The volume of one group of sounds. The slider runs evenly for the ear, the mixer in decibels.</summary>
public sealed class SettingSoundVolume : SettingControl
{
    const float RANGE_SIZE = -80;

    /// <summary>A parameter of the mixer, and the name it is stored by.</summary>
    string paramName = "";

    float _rangeMin = RANGE_SIZE;
    float _rangeMax = 0;
    Slider? _slider;

    Slider Slider => _slider == null ? _slider = Get<Slider>()! : _slider;

    public override void Apply()
    {
        var mixer = Sound.Mixer;
        var volume = ToVolume(Maths.Lerp(_rangeMin, _rangeMax, Slider.Relative));
        if (mixer == null || Maths.Near(volume, mixer.Get(paramName)))
            return;
        mixer.Set(paramName, volume);
        Dirty();
    }

    public override void Save()
    {
        if (Sound.Mixer.Exists(out var mixer))
            Preferences.Set(paramName, mixer.Get(paramName));
    }

    public override void Load()
    {
        Show(Preferences.GetFloat(paramName));
        Apply();
    }

    protected override void OnCreate() => Slider.OnChanged.Add(_ => Apply(), this);

    protected override void OnEnable()
    {
        if (Sound.Mixer.Exists(out var mixer))
            Show(mixer.Get(paramName));
    }

    void Show(float volume) =>
        Slider.SetSilently(Maths.Lerp(Slider.Min, Slider.Max, Maths.InverseLerp(_rangeMin, _rangeMax, ToEar(volume))));

    static float ToEar(float volume) => RANGE_SIZE * MathF.Cbrt(volume / RANGE_SIZE);

    static float ToVolume(float ear) => RANGE_SIZE * MathF.Pow(ear / RANGE_SIZE, 3);
}
