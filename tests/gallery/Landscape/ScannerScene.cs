using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A wave runs over the ground, and haze lies outside the level: both are pages near the camera's far plane that know how far everything is.</summary>
public sealed class ScannerScene : GalleryScene
{
    ScanEffect wave = null!;
    AtmosphereEffect haze = null!;

    public override int PictureFrames => 50;

    public override void Build()
    {
        _ = new Yard(new Vector3(0, 14, -15), new Vector3(0, 0, 1));
        for (var i = 0; i < 5; i++)
            Yard.Place(i % 2 == 0 ? "Furniture/Crate" : "Furniture/Barrel_Red", new Vector3((i * 2.4f) - 4.8f, 0, i % 3 * 1.5f), i * 40);
        // The level ends where the things do.
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (4, 2);
        grid.CreateMap(true);
        haze = new SceneObject("Haze").Add<AtmosphereEffect>();
        haze.SetVisible(true);
        wave = new SceneObject("Wave").Add<ScanEffect>();
        wave.SetVisible(true);
        haze.StartRoutine(Run());
    }

    public override void Check()
    {
        App.Current.RunFrames(30);
        Assert.True(wave.IsSeen && haze.IsSeen);
        wave.SetVisible(false);
        App.Current.RunFrames(1);
        Assert.Equal((false, true), (wave.IsSeen, haze.IsSeen));
    }

    IEnumerator<Wait> Run()
    {
        while (true)
        {
            wave.Radius = (float)(Time.Now * 6 % 12);
            yield return Wait.NextFrame;
        }
    }
}
