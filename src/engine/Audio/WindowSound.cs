using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Zelk.Engine;

/// <summary>Plays voices on the machine's sound device. Short clips are decoded once, long and looping ones as they play.</summary>
sealed class WindowSound : IAudioDevice
{
    const float LongClip = 20;

    // Enough for a third of a second, so that a slow frame tears no hole into the music.
    const int StreamBuffer = 16384;
    const int PatienceMilliseconds = 1000;

    /// <summary>Goes with the clips, which the asset store drops when nobody needs them.</summary>
    readonly ConditionalWeakTable<AudioClip, DecodedClip> decoded = [];
    readonly ConcurrentQueue<Raylib_cs.Sound> unused = new();
    bool hushed;

    WindowSound()
    {
    }

    /// <summary>None where the machine has no sound: the game goes on in silence.</summary>
    public static WindowSound? Open()
    {
        if (MayHaveSound() && !Raylib.IsAudioDeviceReady())
            Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Warning("There is no sound device, so the game is silent.");
            return null;
        }
        Raylib.SetAudioStreamBufferSizeDefault(StreamBuffer);
        return new WindowSound();
    }

    public void Play(Voice voice)
    {
        // Only a stream can jump.
        if (voice is { Moved: true, Handle: DecodedVoice })
            Stop(voice);
        voice.Handle ??= Begin(voice);
        ((IPlayedVoice)voice.Handle).Follow(voice);
    }

    public void Stop(Voice voice)
    {
        (voice.Handle as IPlayedVoice)?.Dispose();
        voice.Handle = null;
    }

    public void Hush(bool on)
    {
        if (hushed == on)
            return;
        hushed = on;
        Raylib.SetMasterVolume(on ? 0 : 1);
    }

    public void Dispose()
    {
        foreach (var (_, clip) in decoded)
            clip.Dispose();
        decoded.Clear();
        UnloadUnused();
        // A device that was lost may never answer, and must not keep the program from ending.
        Task.Run(Raylib.CloseAudioDevice).Wait(PatienceMilliseconds);
    }

    /// <summary>Asking a machine without any sound card fills the log with the sound library's complaints.</summary>
    static bool MayHaveSound()
    {
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/snd"))
            return true;
        var runtime = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        return Environment.GetEnvironmentVariable("PULSE_SERVER") is not null || File.Exists(Path.Combine(runtime, "pulse/native"));
    }

    IPlayedVoice Begin(Voice voice)
    {
        // Only a stream loops without a gap.
        if (voice.Loop || voice.Moved || voice.Clip.Length > LongClip)
            return StreamedVoice.Open(voice) ?? (IPlayedVoice)new MuteVoice();
        UnloadUnused();
        if (!decoded.TryGetValue(voice.Clip, out var clip))
            decoded.Add(voice.Clip, clip = new DecodedClip(voice.Clip, unused));
        return clip.IsWhole ? new DecodedVoice(clip.Sound) : new MuteVoice();
    }

    void UnloadUnused()
    {
        while (unused.TryDequeue(out var sound))
            Raylib.UnloadSound(sound);
    }
}
