using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

public abstract class RainyScene(int hour) : VisitScene(hour, new Vector3(43, 0, 35), WeatherMode.RainCloudly)
{
    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(90);
        Assert.True(Game.World.Weather.HasRain);
        Assert.InRange(App.Current.Scene.Find("Rain")!.Get<Particles>()!.Count, 300, 2000);
    }
}

/// <summary>A grey sky, and drops that fall where the camera looks.</summary>
public sealed class RainScene() : RainyScene(13);

/// <summary>Rain through the light of the lamps.</summary>
public sealed class NightRainScene() : RainyScene(22);
