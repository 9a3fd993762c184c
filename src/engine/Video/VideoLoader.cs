namespace Zelk.Engine;

sealed class VideoLoader : AssetLoader
{
    public override Type AssetType => typeof(VideoClip);

    public override IReadOnlyList<string> Extensions { get; } = [".webp"];

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets) => VideoClip.Read(file, assets);
}
