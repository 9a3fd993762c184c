/*
 * Measures the worst frame around a first death. Run sets up the game without a window, lays a
 * ground, enters a killer and a victim from templates and lets 60 frames pass under the loading
 * picture. Longest then strikes the blow and times 150 frames, and the slowest is divided by a
 * thirtieth of a second, so 1 means about 33 ms.
 */
using System.Diagnostics;
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk.Benchmarks;

/// <summary>Somebody is killed for the first time since the start, without a window, after a loading picture.</summary>
sealed class FirstFall : Benchmark
{
    /// <summary>What a frame may take at 30 a second.</summary>
    const double Frame = 1 / 30.0;

    public override string Says => "the longest frame while the first body of a start falls, to a thirtieth of a second";

    public override double Limit => 1;

    public override double Run()
    {
        DataTypes.Add(typeof(Localization).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Localization.Setup("en", true);
        app.Assets.Load<Template>("Game")!.Instantiate();
        // One metre thick and centred at -0.5, so its top lies at height 0, where both characters
        // are put.
        _ = new SceneObject("Ground") { Position = new Vector3(0, -0.5f, 0) }.Add<BoxCollider>().Size = new Vector3(200, 1, 200);
        var killer = Enter("Woman", ",\"character\":\"Player\",\"caps\":\"Player\",\"fraction\":\"player\"", new Vector3(0, 0, -9));
        var victim = Enter("Man", ",\"fraction\":\"settlers\"", default);
        Game.World.HUD.ShowLoadingSplash(false, false, true, fastForward: true);
        app.RunFrames(60);
        return Longest(app, victim, killer) / Frame;
    }

    static CharacterComponent Enter(string body, string more, Vector3 at)
    {
        var made = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Quaternion.Identity).Get<CharacterComponent>()!;
        // With two dollar signs only doubled braces insert a value, and single ones are plain
        // JSON. What is passed as more follows straight after proto, so it has to begin with a
        // comma.
        made.LoadEntity($$"""{"class":"Character","proto":"{{body}}"{{more}}}""");
        return made;
    }

    static double Longest(App app, CharacterComponent victim, CharacterComponent killer)
    {
        // The maximum of a single pass: repeating it for a best time would no longer measure a
        // first fall.
        var longest = 0.0;
        for (var i = 0; i < 150; i++)
        {
            // Taken before the blow, so the work inside Damage counts towards the first frame.
            var start = Stopwatch.GetTimestamp();
            if (i == 0)
                victim.Damage(victim.Character.HP, killer.Position, killer, Aim.Torso, false, false, 0, false, 0, WeaponProto.DamageTypeParam.Normal, false, 0, 0, 0);
            app.RunFrame(Clock.FixedStep);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        return longest;
    }
}
