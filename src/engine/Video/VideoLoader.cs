/*
 * Turns a .webp file into an AnimatedClip built from its bytes, which then looks for its tracks by
 * the file's path.
 */
namespace Zelk.Engine;

sealed class VideoLoader : AssetLoader
{
    public override Type AssetType => typeof(VideoClip);

    public override IReadOnlyList<string> Extensions { get; } = [".webp"];

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        var clip = new AnimatedClip(file.Bytes);
        clip.FindTracks(file.Path, assets);
        return clip;
    }
}
