/*
 * Checks how particles start, land, report hits and stand still, by running frames of the test app
 * and then reading Count or the places passed to Hit. The settings are made from a template or on
 * the component itself; switching Enabled off and on starts the particles anew.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class ParticlesTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData("0.1")]
    [InlineData("0")]
    public void A_burst_starts_by_itself_and_takes_its_object_along(string duration)
    {
        var template = test.Template($$"""
            { "Particles": { "rate": 0, "burst": 5, "duration": {{duration}}, "removesObject": true, "life": [0.2, 0.3] } }
            """);
        var made = template.Instantiate();
        test.App.RunFrames(2);
        Assert.Equal(5, made.Get<Particles>()!.Count);

        test.App.RunFrames(30);
        // The variable still refers to the object, so this holds because == counts a removed
        // object as null.
        Assert.True(made == null);
    }

    [Fact]
    public void Drops_end_on_a_roof_and_tell_where()
    {
        var rain = new SceneObject("Rain") { Position = new Vector3(0, 10, 0) }.Add<Particles>();
        (rain.Rate, rain.Life, rain.Speed, rain.Gravity, rain.Floor) = (200, new Vector2(9, 9), Vector2.Zero, 20, 0);
        rain.Area = new Vector3(8, 0, 8);
        // The roof covers X from -4 to 0 with its top at 5.5, so drops on that side must end above
        // 4 and the others on the floor at 0.
        var roof = new SceneObject("Roof") { Position = new Vector3(-2, 5, 0) }.Add<BoxCollider>();
        roof.Size = new Vector3(4, 1, 8);
        rain.SetBlocker(0, roof);
        var hits = new List<Vector3>();
        rain.Hit += hits.Add;

        test.App.RunFrames(120);

        Assert.Contains(hits, x => x.X < -0.1f);
        Assert.All(hits, x => Assert.Equal(x.X < 0, x.Y > 4));
    }

    [Fact]
    public void Whoever_is_told_of_a_hit_may_fail_or_start_them_anew()
    {
        var drops = new SceneObject("Drops") { Position = new Vector3(0, 0.5f, 0) }.Add<Particles>();
        (drops.Rate, drops.Speed, drops.Life, drops.Gravity, drops.Floor) = (0, Vector2.Zero, new Vector2(9, 9), 10, 0);
        drops.Burst = 3;
        (drops.Enabled, drops.Enabled) = (false, true);
        var hits = 0;
        drops.Hit += _ =>
        {
            // The first hit starts a new burst while the old drops are still being gone through.
            // The two other old drops are reported all the same, which makes 3 hits with 3 new
            // drops in the air.
            if (++hits == 1)
                (drops.Enabled, drops.Enabled) = (false, true);
            throw new InvalidOperationException("as asked");
        };

        test.App.RunFrames(30);
        Assert.Equal((3, 3), (hits, drops.Count));
        test.App.RunFrames(30);
        Assert.Equal((6, 0), (hits, drops.Count));
        test.Forget();
    }

    [Fact]
    public void A_paused_game_holds_them_still()
    {
        var smoke = new SceneObject("Smoke").Add<Particles>();
        test.App.RunFrames(60);
        var before = smoke.Count;
        Time.Scale = 0;
        test.App.RunFrames(60);
        // With the time scale at 0 none may be born and none may run out, though 60 frames pass.
        Assert.Equal(before, smoke.Count);
        Time.Scale = 1;
    }
}
