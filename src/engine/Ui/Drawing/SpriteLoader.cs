/*
 * Turns picture files into sprites in two steps: Decode reads the bytes by file extension, and
 * Create wraps the resulting texture.
 */
namespace Zelk.Engine;

/// <summary>Pictures as whole sprites.</summary>
sealed class SpriteLoader : AssetLoader
{
    public override Type AssetType => typeof(Sprite);

    public override IReadOnlyList<string> Extensions { get; } = [".png", ".svg", ".jpg"];

    public override object? Decode(AssetFile file) =>
        file.Extension == ".svg" ? VectorTexture.Read(file.Bytes) : Texture.Decode(file.Bytes);

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets)
    {
        // Null fails this test too, so a decoder that returns nothing ends in the same exception.
        if (decoded is not Texture texture)
            throw new InvalidDataException("this is not a picture.");
        texture.Name = file.Name;
        return new Sprite(texture);
    }
}
