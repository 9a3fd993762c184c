using System.Numerics;
using Xunit;
using Zelk.Desktop;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The sample camp from the game's camera at one hour of the day.</summary>
public abstract class CampView(float hour, bool lamps) : GalleryScene
{
    const string Folder = "Levels/Camp";

    static readonly Vector3 Fire = new(-1.6f, 1.2f, 0.2f);

    // Long enough for the smoke to have risen.
    public override int PictureFrames => 240;

    public override void Build()
    {
        Surroundings.Current.SetHour(hour);
        var layout = Layout.Load(Folder)!;
        layout.Build(Folder, lamps);
        layout.Camera.Apply(new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>());
        Put("Campfire_Smoke", Fire + new Vector3(0, 1.6f, 0));
        Put("Campfire_Sparks", Fire);
        if (lamps)
            Put("Mist", new Vector3(0, 0.9f, 3));
        foreach (var person in layout.People)
            Person.Place(person);
    }

    public override void Check()
    {
        App.Current.RunFrames(120);
        Assert.True(Camera.Main!.Sees(App.Current.Scene.Find("Campfire")!.GetInChildren<MeshRenderer>()!.Bounds));
        Assert.All(App.Current.Scene.FindAll<Particles>(), x => Assert.InRange(x.Count, 1, 200));
        Assert.Equal(lamps, App.Current.Scene.FindFirst<Light>() != null);
    }

    static void Put(string particles, Vector3 place) =>
        App.Current.Assets.Load<Template>("Particles/" + particles)!.Instantiate(place, Quaternion.Identity);
}

/// <summary>A warm sun high above, soft shadows, clear air.</summary>
public sealed class NoonScene() : CampView(12, lamps: false);

/// <summary>Blue light from the sky; fire, windows and lamps carry the picture.</summary>
public sealed class DuskScene() : CampView(20, lamps: true);

/// <summary>A weak moon.</summary>
public sealed class NightScene() : CampView(0, lamps: true);
