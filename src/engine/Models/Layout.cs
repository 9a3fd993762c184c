using System.Numerics;
using System.Text.Json;

namespace Zelk.Engine;

/// <summary>
/// A place laid out by the art tools: where models, grass and lamps stand. Text files next to each other in a
/// folder under "Levels/".
/// </summary>
public sealed class Layout
{
    /// <summary>What has leaves and stays below this is a bush, which holds nobody who falls.</summary>
    const float LowestTree = 2;

    static readonly JsonSerializerOptions Reading = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    public string Ground { get; set; } = "";

    public string Grass { get; set; } = "";

    public LayoutCamera Camera { get; set; } = new();

    public LayoutModel[] Models { get; set; } = [];

    public LayoutLight[] Lights { get; set; } = [];

    public LayoutPerson[] People { get; set; } = [];

    /// <summary>None when there is no such layout.</summary>
    public static Layout? Load(string folder) =>
        App.Current.Assets.Load<TextAsset>(folder + "/layout") is { } text ? JsonSerializer.Deserialize<Layout>(text.Text, Reading) : null;

    /// <summary>
    /// Other threads decode the models of a place and sort their triangles before somebody builds it, and then other files that
    /// it will want. Calls back in a later frame, once they have.
    /// </summary>
    public static void DecodeAhead(string folder, IEnumerable<string> others, Action done)
    {
        var assets = App.Current.Assets;
        var (ground, solid) = ("", new HashSet<string>());
        assets.DecodeAhead(Models().Concat(others), Complete, done);

        IEnumerable<string> Models()
        {
            if (assets.ReadFile(folder + "/layout.json") is not { } text || JsonSerializer.Deserialize<Layout>(text, Reading) is not { } layout)
                yield break;
            solid.UnionWith(layout.Models.Where(x => x.Solid).Select(x => FileOf(x.Model)));
            solid.Add(ground = FileOf(layout.Ground));
            yield return ground;
            foreach (var model in layout.Models)
                yield return FileOf(model.Model);
        }

        void Complete(string name, object? data)
        {
            if (data is not ModelData model || !solid.Contains(name))
                return;
            foreach (var mesh in model.Meshes.Values)
            {
                MeshCollider.SortAhead(mesh);
                if (name == ground)
                    mesh.Levels.PaintAhead();
            }
        }
    }

    /// <summary>Puts the ground, the models, the grass and the lamps under one new object.</summary>
    public SceneObject Build(string folder, bool lamps, SceneObject? parent = null)
    {
        var root = new SceneObject(folder[(folder.LastIndexOf('/') + 1)..], parent);
        // The ground is made like every model, to be looked at from its +z side.
        var ground = Place(new LayoutModel { Model = Ground, Position = [0, 0, 0], Yaw = 180 }, root);
        foreach (var renderer in ground?.GetAllInChildren<MeshRenderer>() ?? [])
        {
            (renderer.Shadows, renderer.SceneObject.Layer) = (ShadowMode.Off, Layers.Find("Terrain"));
            renderer.Mesh?.Levels.PaintAhead();
        }
        foreach (var model in Models)
            Place(model, root);
        if (Grass.Length > 0 && App.Current.Assets.Load<TextAsset>(folder + "/" + Path.ChangeExtension(Grass, null)) is { } grass)
            JsonSerializer.Deserialize<LayoutGrass>(grass.Text, Reading)?.Build(root);
        if (lamps)
            foreach (var light in Lights)
                light.Build(root);
        return root;
    }

    internal static Vector3 Vector(float[] x) => x.Length > 2 ? new Vector3(x[0], x[1], x[2]) : default;

    static string FileOf(string model) => $"Models/{model}.glb";

    static SceneObject? Place(LayoutModel model, SceneObject root)
    {
        if (App.Current.Assets.Load<Template>("Models/" + model.Model) is not { } template)
        {
            Log.Warning($"The layout names the model '{model.Model}', which does not exist.");
            return null;
        }
        var placed = template.Instantiate(root);
        placed.LocalPosition = Vector(model.Position);
        placed.LocalRotation = Rotations.Yaw(model.Yaw);
        placed.LocalScale *= model.Scale;
        if (model.Open != 0 && placed.Children.Count > 0)
            placed.Children[0].LocalRotation = Rotations.Yaw(model.Open);
        foreach (var renderer in placed.GetAllInChildren<MeshRenderer>())
        {
            renderer.SceneObject.Layer = Layers.Find("Level");
            if (!model.Solid || Array.TrueForAll(renderer.Materials, IsLeaves))
                continue;
            var collider = renderer.SceneObject.Add<MeshCollider>();
            collider.GivesWay = Array.Exists(renderer.Materials, IsLeaves) && renderer.Bounds.Size.Y < LowestTree;
            collider.SortAhead();
        }
        return placed;
    }

    /// <summary>People walk through reeds and grass.</summary>
    static bool IsLeaves(Material? material) => material != null && material.Shader == Shader.Find("Foliage");
}
