using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The play screen as a template, over a plain ground.</summary>
public sealed class PlayScreenScene : GalleryScene
{
    public override void Build()
    {
        _ = new Page("Ground");
        App.Current.Assets.Load<Template>("UI/Samples/HudExplore")!.Instantiate();
    }
}

/// <summary>The party's inventory as a template.</summary>
public sealed class InventoryScene : GalleryScene
{
    public override void Build()
    {
        _ = new Page("Ground");
        App.Current.Assets.Load<Template>("UI/Samples/Inventory")!.Instantiate();
    }
}
