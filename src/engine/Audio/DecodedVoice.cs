using Raylib_cs;

namespace Zelk.Engine;

/// <summary>A short sound that plays from its decoded samples, which all its voices share.</summary>
sealed class DecodedVoice : IPlayedVoice
{
    readonly Raylib_cs.Sound alias;
    bool begun;

    public DecodedVoice(Raylib_cs.Sound sound) => alias = Raylib.LoadSoundAlias(sound);

    // The device pans from 0 (right) to 1 (left).
    public static float DevicePan(float pan) => (1 - pan) / 2;

    public void Follow(Voice voice)
    {
        Raylib.SetSoundVolume(alias, voice.Gain);
        Raylib.SetSoundPan(alias, DevicePan(voice.Pan));
        Raylib.SetSoundPitch(alias, Math.Max(voice.Pitch, 0.01f));
        // Only now it is as loud as it should be.
        if (!begun)
            Raylib.PlaySound(alias);
        begun = true;
    }

    public void Dispose()
    {
        Raylib.StopSound(alias);
        Raylib.UnloadSoundAlias(alias);
    }
}
