/*
 * Loads picture files as textures and as sprites. A texture is decoded first and finished in
 * Create, while a sprite decodes nothing itself and wraps what the store loads for its path.
 */
namespace Zelk.Engine;

/// <summary>Textures from picture files.</summary>
sealed class TextureLoader : AssetLoader
{
    public override Type AssetType => typeof(Texture);

    public override IReadOnlyList<string> Extensions { get; } = [".png", ".jpg", ".webp"];

    public override object? Decode(AssetFile file) => Texture.Decode(file.Bytes);

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        if (decoded is not Texture texture)
            throw new InvalidDataException("this is no picture, or a damaged one");
        // Taken out first, so that the function below holds on to the name and not to the file
        // with its bytes.
        var name = file.FullName;
        texture.ComesFrom(() => assets.ReadFile(name) is { } bytes ? Texture.Decode(bytes) : null);
        return texture;
    }
}

/// <summary>The whole picture as a sprite. Its texture is the one that the same path gives as a texture.</summary>
sealed class SpriteLoader : AssetLoader
{
    public override Type AssetType => typeof(Sprite);

    public override IReadOnlyList<string> Extensions { get; } = [".png", ".jpg", ".webp", ".svg"];

    /// <summary>
    /// Without a texture there is no sprite either, and no exception from here.
    /// </summary>
    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets) =>
        assets.Load<Texture>(file.Path) is { } texture ? new Sprite(texture) { Name = file.Name } : null;
}
