/*
 * Compares a frame of 100 characters who walk by the game's rules with one of 100 bodies that only
 * play the animation. BestFrame sets up a fresh headless app for each side, lets the given action
 * prepare every person, and returns the fastest of 120 frames. Walk and MoveLegs are the two
 * actions.
 */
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

    /// <summary>To cells between those where the others begin.</summary>
    static readonly Vector3 Ahead = new(2, 0, 20);

    public override string Says => "a frame of 100 people who walk by the game's rules, to one of 100 bodies that only move their legs";

    public override double Limit => 3.5;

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
        // The game's rules look for the player all the time.
        Enter(new Vector3(1, 0, 1), "\"caps\": \"Player\"");
        var people = new List<SceneObject>();
        for (var i = 0; i < People; i++)
            people.Add(Enter(Place(i), "\"fraction\": \"settlers\""));
        // Frames run before the orders are given and again before the timing, so entering and
        // setting off are not counted.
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
        // MoveLegs removes the component, so the first person tells which side ran. After Walk
        // everybody must still be on the way at the end, or the ratio would count people who
        // stand.
        if (people[0].Get<CharacterComponent>() != null && people.Exists(x => !x.Get<CharacterComponent>()!.IsMoving))
            throw new InvalidOperationException("Somebody stands, who was to walk.");
        return best;
    }

    static SceneObject Enter(Vector3 place, string more)
    {
        var person = App.Current.Assets.Load<Template>("Entities/Creature/Man")!.Instantiate(place, Quaternion.Identity);
        // With two dollar signs only {{more}} is filled in, and single braces stay JSON. The text
        // passed in has to be whole members, without a comma at either end.
        person.Get<CharacterComponent>()!.LoadEntity($$"""{ "class": "Character", "proto": "Man", "character": "Settler", {{more}} }""");
        return person;
    }

    /// <summary>
    /// Ten to a row and six units apart: person 23 stands at x 3 * 6 + 5 = 23 and z 2 * 6 + 5 = 17.
    /// </summary>
    static Vector3 Place(int i) => new((i % 10 * 6) + 5, 0, (i / 10 * 6) + 5);

    static void Walk(SceneObject person, int i) => person.Get<CharacterComponent>()!.MoveTo(Place(i) + Ahead, 0, false);

    static void MoveLegs(SceneObject person, int i)
    {
        person.Get<CharacterComponent>()!.Destroy();
        // The walking pace that Walker passes to the same parameter, so the legs move although
        // nobody gets ahead.
        person.GetInChildren<Animator>()!.SetFloat("Speed", 2.6f);
    }
}
