namespace Zelk.Engine;

/// <summary>What is heard as a whole.</summary>
public static class Sound
{
    /// <summary>0 to 1, over everything.</summary>
    public static float Volume
    {
        get => Service.Volume;
        set => Service.Volume = Maths.Clamp01(value);
    }

    /// <summary>The mixer that sources' groups mean; "Sounds/Mixer" at first.</summary>
    public static AudioMixer? Mixer
    {
        get => Service.Mixer;
        set => Service.Mixer = value;
    }

    internal static SoundService Service => App.Current.Get<SoundService>();
}
