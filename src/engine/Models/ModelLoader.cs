using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Zelk.Engine;

/// <summary>Makes templates from .glb models: one object a node, with its mesh.</summary>
sealed class ModelLoader : AssetLoader
{
    public override Type AssetType => typeof(Template);

    public override IReadOnlyList<string> Extensions { get; } = [".glb"];

    public override object Decode(AssetFile file)
    {
        using var stream = new MemoryStream(file.Bytes);
        var model = ModelRoot.ReadGLB(stream, new ReadSettings { Validation = ValidationMode.Skip });
        return new ModelData(model);
    }

    public override EngineObject Create(AssetFile file, object? decoded, Type type, AssetStore assets) =>
        new Template(new ModelTree((ModelData)decoded!, assets).Build(file.Name));
}

/// <summary>The first mesh of a model, for templates that set a renderer up themselves; an empty one where there are only bones.</summary>
sealed class MeshLoader : AssetLoader
{
    public override Type AssetType => typeof(Mesh);

    public override IReadOnlyList<string> Extensions { get; } = [".glb"];

    public override EngineObject? Create(AssetFile file, object? decoded, Type type, AssetStore assets) =>
        assets.Load<Template>(file.Path) is { } model && model.Root.GetAllInChildren<MeshRenderer>(inactiveToo: true) is [var first, ..]
            ? first.Mesh
            : new Mesh();
}
