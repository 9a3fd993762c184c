namespace Zelk.Engine;

/// <summary>A film. Its sounds, one a language, lie beside it under the same name with "_0", "_1" and so on.</summary>
public abstract class VideoClip : EngineObject
{
    public abstract int FrameCount { get; }

    /// <summary>Seconds.</summary>
    public abstract float Length { get; }

    internal AudioClip[] Tracks { get; private set; } = [];

    internal abstract int FrameAt(float time);

    /// <summary>For one showing.</summary>
    internal abstract VideoPicture Open();

    internal void FindTracks(string path, AssetStore assets)
    {
        var tracks = new List<AudioClip>();
        while (assets.HasFile($"{path}_{tracks.Count}.ogg") && assets.Load<AudioClip>($"{path}_{tracks.Count}") is { } track)
            tracks.Add(track);
        Tracks = [.. tracks];
    }
}
