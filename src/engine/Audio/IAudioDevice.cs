namespace Zelk.Engine;

/// <summary>Makes voices heard.</summary>
public interface IAudioDevice : IDisposable
{
    /// <summary>Once a frame for every voice; begins to play one it has not seen, and drops those that ended.</summary>
    void Play(Voice voice);

    void Stop(Voice voice);

    /// <summary>Lets nothing be heard while the game stands still.</summary>
    void Hush(bool on);
}
