/*
 * Holds the visits that differ by weather: rain by day and by night, fog, and lightning. The rain
 * scenes share one check of the falling drops, while fog and lightning use Prepare to set up what
 * the weather mode alone does not give.
 */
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
        // After 90 frames the count must lie between a visible rain and an upper bound on the
        // drops alive at once.
        Assert.InRange(App.Current.Scene.Find("Rain")!.Get<Particles>()!.Count, 300, 2000);
    }
}

/// <summary>A grey sky, and drops that fall where the camera looks.</summary>
public sealed class RainScene() : RainyScene(13);

/// <summary>Rain through the light of the lamps.</summary>
public sealed class NightRainScene() : RainyScene(22);

/// <summary>Morning fog, which lies low and leaves the roofs free.</summary>
public sealed class FogScene() : VisitScene(8, new Vector3(43, 0, 35), WeatherMode.Auto)
{
    protected override void Prepare()
    {
        var (weather, clock) = (Game.World.Weather, Game.World.worldTime);
        weather.Invalidate(null, WeatherMode.Auto, WeatherModeMask.Fog, true, default);
        // Goes on by whole days, so the hour of the visit stays the same, and stops at the first
        // day with fog, or after 200 days.
        for (var day = 0; day < 200 && !weather.HasFog; day++)
        {
            clock.SetStartWorldTime(clock.Time + WorldTime.DayInMs);
            weather.UpdateTime(true);
        }
    }

    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(3);
        Assert.Equal((true, false), (Game.World.Weather.HasFog, Game.World.Weather.HasRain));
    }
}

/// <summary>A flash in the rain, for a moment.</summary>
public sealed class LightningScene() : VisitScene(23, new Vector3(43, 0, 35), WeatherMode.RainCloudly)
{
    protected override void Prepare() => new SceneObject("Flashes").Add<Flashes>();

    sealed class Flashes : Component
    {
        protected override void OnStep()
        {
            // A new flash comes only when no object named "Lightning" is left, so there is one at
            // a time, each set to last 0.6 seconds.
            if (App.Current.Scene.Find("Lightning") == null)
                App.Current.Assets.Load<Template>("Particles/Lightning")!.Instantiate(Player.Position, Quaternion.Identity).Add<AutoDestroy>()._waitTime = 0.6f;
        }
    }
}
