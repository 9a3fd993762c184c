using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The sample camp from the game's camera at one hour of the day.</summary>
public abstract class CampView(int hour, bool interfaceToo = false) : GalleryScene
{
    const string Folder = "Levels/Camp";

    // Long enough for the smoke to have risen.
    public override int PictureFrames => 240;

    public override void Build()
    {
        Localization.Setup("en", true);
        var assets = App.Current.Assets;
        assets.Load<Template>("Game")!.Instantiate();
        Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(hour, WorldTime.TimeMode.Hour));
        var place = assets.Load<Template>(Folder + "/Level")!.Instantiate().Find("Place")!;
        Game.World.LoadItems("", assets.Load<TextAsset>(Folder + "/Entities")!.Text);
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();
        Layout.Load(Folder)!.Camera.Apply(camera);
        camera.Position += place.Position;
        Game.World.HUD.SceneObject.SetActive(interfaceToo);
    }

    public override void Check()
    {
        App.Current.RunFrames(120);
        Assert.True(Camera.Main!.Sees(App.Current.Scene.Find("Campfire")!.GetInChildren<MeshRenderer>()!.Bounds));
        Assert.All(App.Current.Scene.FindAll<Particles>(), x => Assert.InRange(x.Count, 1, 200));
    }
}

/// <summary>A warm sun high above, soft shadows, clear air.</summary>
public sealed class NoonScene() : CampView(12);

/// <summary>Blue light from the sky; fire, windows and lamps carry the picture.</summary>
public sealed class DuskScene() : CampView(20);

/// <summary>A weak moon.</summary>
public sealed class NightScene() : CampView(0);
