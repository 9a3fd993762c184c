using System.Diagnostics;
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Benchmarks;

/// <summary>What the rules of walking, turning and looking about cost for each body, beside its animation. Nothing is drawn.</summary>
sealed class WalkingPeople : Benchmark
{
    const int People = 100;
    const int Frames = 120;

    public override string Says => "a frame of 100 people who walk by the game's rules, to one of 100 bodies that only move their legs";

    public override double Limit => 3;

    public override double Run()
    {
        DataTypes.Add(typeof(Localization).Assembly);
        // The first pass only lets the runtime compile what both do for good.
        _ = BestFrame(Walk) + BestFrame(MoveLegs);
        return BestFrame(Walk) / BestFrame(MoveLegs);
    }

    static double BestFrame(Action<SceneObject, int> set)
    {
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Localization.Setup("en", true);
        app.Assets.Load<Template>("Game")!.Instantiate();
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (40, 40);
        grid.CreateMap(true);
        foreach (var cell in grid.Map)
            cell.walkable = true;
        var body = app.Assets.Load<Template>("Entities/Creature/Man")!;
        var people = new List<SceneObject>();
        for (var i = 0; i < People; i++)
            people.Add(body.Instantiate(Place(i), Quaternion.Identity));
        app.RunFrames(10);
        for (var i = 0; i < People; i++)
            set(people[i], i);
        app.RunFrames(20);
        var best = double.MaxValue;
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            app.RunFrame(Clock.FixedStep);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        return best;
    }

    static Vector3 Place(int i) => new((i % 10 * 6) + 5, 0, (i / 10 * 6) + 5);

    static void Walk(SceneObject person, int i) => person.Get<CharacterComponent>()!.MoveTo(Place(People - 1 - i), 0, false);

    static void MoveLegs(SceneObject person, int i)
    {
        person.Get<CharacterComponent>()!.Destroy();
        person.GetInChildren<Animator>()!.SetFloat("Speed", 2.6f);
    }
}
