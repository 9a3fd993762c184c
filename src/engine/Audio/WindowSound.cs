using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zelk.Engine;

/// <summary>Plays voices on the machine's sound device. Short clips are decoded once, long ones as they play.</summary>
sealed unsafe class WindowSound : IAudioDevice
{
    const float LongClip = 20;

    /// <summary>Goes with the clips, which the asset store drops when nobody needs them.</summary>
    readonly ConditionalWeakTable<AudioClip, Decoded> decoded = [];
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
        if (Raylib.IsAudioDeviceReady())
            return new WindowSound();
        Log.Warning("There is no sound device, so the game is silent.");
        return null;
    }

    public void Play(Voice voice)
    {
        if (voice.Handle is null)
            voice.Handle = Begin(voice);
        if (voice.Handle is Stream stream)
            stream.Update(voice);
        else if (voice.Handle is Copy copy)
            copy.Update(voice);
    }

    public void Stop(Voice voice)
    {
        (voice.Handle as IDisposable)?.Dispose();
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
        Raylib.CloseAudioDevice();
    }

    /// <summary>Asking a machine without any sound card fills the log with the sound library's complaints.</summary>
    static bool MayHaveSound()
    {
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/snd"))
            return true;
        var runtime = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        return Environment.GetEnvironmentVariable("PULSE_SERVER") is not null || File.Exists(Path.Combine(runtime, "pulse/native"));
    }

    object Begin(Voice voice)
    {
        if (voice.Clip.Length > LongClip || voice.Position > 0)
            return new Stream(voice);
        UnloadUnused();
        if (!decoded.TryGetValue(voice.Clip, out var clip))
            decoded.Add(voice.Clip, clip = new Decoded(voice.Clip, unused));
        return new Copy(clip.Sound);
    }

    void UnloadUnused()
    {
        while (unused.TryDequeue(out var sound))
            Raylib.UnloadSound(sound);
    }

    // The device pans from 0 (right) to 1 (left).
    static float DevicePan(float pan) => (1 - pan) / 2;

    /// <summary>A clip ready to be played. The collector finds it unused on a thread of its own, so it only hands it back.</summary>
    sealed class Decoded : IDisposable
    {
        readonly ConcurrentQueue<Raylib_cs.Sound> unused;

        public Decoded(AudioClip clip, ConcurrentQueue<Raylib_cs.Sound> unused)
        {
            this.unused = unused;
            var wave = Raylib.LoadWaveFromMemory(".ogg", clip.File);
            Sound = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
        }

        ~Decoded() => unused.Enqueue(Sound);

        public Raylib_cs.Sound Sound { get; }

        public void Dispose()
        {
            unused.Enqueue(Sound);
            GC.SuppressFinalize(this);
        }
    }

    sealed class Copy : IDisposable
    {
        readonly Raylib_cs.Sound alias;

        public Copy(Raylib_cs.Sound sound)
        {
            alias = Raylib.LoadSoundAlias(sound);
            Raylib.PlaySound(alias);
        }

        public void Update(Voice voice)
        {
            Raylib.SetSoundVolume(alias, voice.Gain);
            Raylib.SetSoundPan(alias, DevicePan(voice.Pan));
            Raylib.SetSoundPitch(alias, voice.Pitch);
            if (voice.Loop && !Raylib.IsSoundPlaying(alias))
                Raylib.PlaySound(alias);
        }

        public void Dispose()
        {
            Raylib.StopSound(alias);
            Raylib.UnloadSoundAlias(alias);
        }
    }

    sealed class Stream : IDisposable
    {
        readonly GCHandle pinned;
        Music music;

        public Stream(Voice voice)
        {
            // The decoder reads from the file's bytes for as long as the music plays.
            pinned = GCHandle.Alloc(voice.Clip.File, GCHandleType.Pinned);
            fixed (byte* type = ".ogg\0"u8)
                music = Raylib.LoadMusicStreamFromMemory((sbyte*)type, (byte*)pinned.AddrOfPinnedObject(), voice.Clip.File.Length);
            Raylib.PlayMusicStream(music);
        }

        public void Update(Voice voice)
        {
            if (voice.Moved)
                Raylib.SeekMusicStream(music, voice.Position);
            voice.Moved = false;
            music.Looping = voice.Loop;
            Raylib.SetMusicVolume(music, voice.Gain);
            Raylib.SetMusicPan(music, DevicePan(voice.Pan));
            Raylib.SetMusicPitch(music, voice.Pitch);
            Raylib.UpdateMusicStream(music);
        }

        public void Dispose()
        {
            Raylib.StopMusicStream(music);
            Raylib.UnloadMusicStream(music);
            pinned.Free();
        }
    }
}
