/*
 * Checks the light of the hours, the components that follow day and weather, the fading of sounds
 * and things instantiated on demand. Tests set the clock and the weather on the shared Game.World
 * by hand, run a few frames so that components react, and then read their state. The TestWorld
 * supplies that world and the app that runs the frames, so it must exist before anything reads
 * Game.World.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class SkyTests : IDisposable
{
    readonly TestWorld world = new();
    /// <summary>
    /// Must stay below world: field initialisers run in textual order, and this one reads
    /// Game.World.
    /// </summary>
    readonly Weather weather = Game.World.Weather;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Hours_run_into_each_other_past_midnight()
    {
        var settings = new WeatherSettings();
        (settings.LightHours[23].intensity, settings.LightHours[0].intensity) = (1, 3);
        (settings.LightHours[23].dir, settings.LightHours[0].dir) = (new Vector3(10, 20, 0), new Vector3(20, 40, 0));
        // 23 * 3600 + 1800 is 23:30, halfway from hour 23 to hour 0. Intensity becomes (1 + 3) / 2
        // = 2 and the direction (15, 30, 0), so the hour after 23 has to wrap to index 0.
        var mix = settings.GetMixSettings((23 * 3600) + 1800);
        Assert.Equal((2, new Vector3(15, 30, 0)), (mix.intensity, mix.dir));
    }

    [Fact]
    public void What_follows_the_sky_changes_with_it()
    {
        var (night, rain, lamp) = (Group<DayNightComponent>(), Group<WeatherComponent>(), new SceneObject("Lamp").Add<Light>());
        night.LightType = DayNightComponent.Type.Night;
        rain._weatherType = WeatherComponent.WeatherType.Rain;
        lamp.SceneObject.Add<DayLight>().LightType = DayLight.Type.Night;
        var seen = new List<(bool, bool, bool)>();
        // Noon and clear shows none of the three, 20:00 with rain the rain group alone, and 21:00
        // and clear both night things but no rain.
        foreach (var (hour, mode) in new[] { (12, WeatherMode.Clear), (20, WeatherMode.RainCloudly), (21, WeatherMode.Clear) })
        {
            Game.World.worldTime.SetStartWorldTime(hour * WorldTime.HourInMs);
            weather.Invalidate(null, mode, 0, false, default);
            world.Test.App.RunFrames(2);
            seen.Add((night.SceneObject.Children[0].Active, rain.SceneObject.Children[0].Active, lamp.Enabled));
        }
        Assert.Equal([(false, false, false), (false, true, false), (true, false, true)], seen);
    }

    [Fact]
    public void A_source_fades_in_and_grows_no_louder()
    {
        var source = new SceneObject("Fire").Add<AudioSource>();
        source.Volume = 0.6f;
        source.SceneObject.Add<SoundEx>();
        world.Test.App.RunFrames(2);
        Assert.InRange(source.Volume, 0, 0.1f);
        // The condition is never true, so this runs for the whole limit and gives the fade time to
        // finish at the volume set before SoundEx was added.
        world.Test.App.RunUntil(() => false, 4);
        Assert.Equal(0.6f, source.Volume, 0.001f);
    }

    [Fact]
    public void What_was_made_on_demand_ends_when_it_is_switched_off()
    {
        world.Test.Write("Things/Flag.template", """{ "name": "Flag" }""");
        var maker = new SceneObject("Maker").Add<InstantiateTemplate>();
        maker.templateName = "Things/Flag";
        var ended = 0;
        maker.onDestroyElement.Add(_ => ended++);
        maker.CreateElement(true);
        var flag = App.Current.Scene.Find("Flag")!;
        flag.SetActive(false);
        world.Test.App.RunFrames(2);
        // The local still holds a reference, so it is the type's own == that reports a destroyed
        // object as null; Assert.Null would look at the reference and fail.
        Assert.True(flag == null);
        // Nothing exists to be ended here, so this call must not count. The flag switched off
        // above is the first end and the pair below gives the second.
        maker.CreateElement(false);
        maker.CreateElement(true);
        maker.CreateElement(false);
        world.Test.App.RunFrames(2);
        Assert.Equal((2, null), (ended, App.Current.Scene.Find("Flag")));
    }

    /// <summary>
    /// The child is made before the component is added, so the component finds something to switch
    /// from the start.
    /// </summary>
    static T Group<T>() where T : Component, new()
    {
        var group = new SceneObject("Group");
        _ = new SceneObject("Child", group);
        return group.Add<T>();
    }
}
