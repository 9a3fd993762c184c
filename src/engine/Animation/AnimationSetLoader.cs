/*
 * Turns the bytes of a .glb file into an AnimationSet: Decode does the whole parse, and Create
 * merely casts its result.
 */
namespace Zelk.Engine;

sealed class AnimationSetLoader : AssetLoader
{
    public override Type AssetType => typeof(AnimationSet);

    public override IReadOnlyList<string> Extensions { get; } = [".glb"];

    public override object Decode(AssetFile file) => new AnimationSet(file.Bytes);

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets) => (AnimationSet?)decoded;
}
