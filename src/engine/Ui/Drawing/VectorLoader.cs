/*
 * Decodes the bytes of .svg files into a VectorTexture and hands that same object on as the asset.
 */
namespace Zelk.Engine;

/// <summary>Textures from drawings.</summary>
sealed class VectorLoader : AssetLoader
{
    public override Type AssetType => typeof(Texture);

    public override IReadOnlyList<string> Extensions { get; } = [".svg"];

    public override object? Decode(AssetFile file) => VectorTexture.Read(file.Bytes);

    /// <summary>
    /// Decode gives null for what holds no picture, which becomes the exception here.
    /// </summary>
    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets) =>
        decoded as VectorTexture ?? throw new InvalidDataException("this is no drawing, or a damaged one");
}
