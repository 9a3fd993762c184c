using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Any template by its path: things stand on plain ground, interface lies on a page.</summary>
public sealed class TemplateView(string path) : GalleryScene
{
    public override string Name => path;

    public override void Build()
    {
        var template = App.Current.Assets.Load<Template>(path);
        if (template == null)
        {
            Log.Error($"There is no template '{path}' under content/.");
            return;
        }
        if (template.Root.Get<RectNode>() != null)
        {
            template.Instantiate(new Page().Root);
            return;
        }
        // Items and people report to the running game.
        new SceneObject("Game").Add<Game>();
        var bounds = Bounds.Nothing;
        foreach (var part in template.Instantiate(Vector3.Zero, Quaternion.Identity).GetAllInChildren<MeshRenderer>())
            bounds = bounds.With(part.Bounds);
        if (bounds.IsNothing)
            bounds = Bounds.Around(Vector3.Zero, Vector3.One);
        _ = new Yard(bounds.Center + (new Vector3(0.5f, 0.7f, 1.6f) * MathF.Max(bounds.Size.Length(), 2)), bounds.Center);
    }
}
