namespace Zelk.Engine;

/// <summary>A voice on the sound device.</summary>
interface IPlayedVoice : IDisposable
{
    /// <summary>Takes over loudness, side and speed, once a frame.</summary>
    void Follow(Voice voice);
}

/// <summary>Stands for a sound that cannot be decoded.</summary>
sealed class MuteVoice : IPlayedVoice
{
    public void Follow(Voice voice)
    {
    }

    public void Dispose()
    {
    }
}
