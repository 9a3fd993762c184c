using System.Collections.Concurrent;
using Raylib_cs;

namespace Zelk.Engine;

/// <summary>A clip ready to be played. The collector finds it unused on a thread of its own, so it only hands it back.</summary>
sealed class DecodedClip : IDisposable
{
    readonly ConcurrentQueue<Raylib_cs.Sound> unused;

    public DecodedClip(AudioClip clip, ConcurrentQueue<Raylib_cs.Sound> unused)
    {
        this.unused = unused;
        var wave = Raylib.LoadWaveFromMemory(".ogg", clip.File);
        if (!Raylib.IsWaveValid(wave))
        {
            Log.Warning($"The sound '{clip.Name}' is damaged and stays silent.");
            return;
        }
        Sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
    }

    ~DecodedClip() => GiveBack();

    public Raylib_cs.Sound Sound { get; }

    public bool IsWhole => Raylib.IsSoundValid(Sound);

    public void Dispose()
    {
        GiveBack();
        GC.SuppressFinalize(this);
    }

    void GiveBack()
    {
        if (Sound.FrameCount > 0)
            unused.Enqueue(Sound);
    }
}
