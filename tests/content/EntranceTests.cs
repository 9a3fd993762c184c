/*
 * Enters levels by each of their entrances, on foot and by car, and checks that every way out,
 * person and thing can be reached from there; two more tests follow where the party's car stands
 * and when the log mentions it. The constructor starts a headless app and waits for the player of
 * the main menu, and since xUnit builds a new instance for each test case, each starts afresh and
 * ends with Dispose. Places change through GoTo, which returns once the level has loaded and five
 * more frames have run, so the scene can be searched right after it.
 */
using System.Text.RegularExpressions;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

/// <summary>Whoever comes into a level, wherever and however, can go about and leave again.</summary>
public sealed partial class EntranceTests : IDisposable
{
    const string Car = "Pobeda";
    const string ParkedCar = "PlayerVehicle";

    readonly App app;

    public EntranceTests()
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
        // Nobody else is met on the way.
        World.LastEncounterType = "Camp";
    }

    static Game World => Game.World;

    public void Dispose() => app.Dispose();

    [Theory]
    [MemberData(nameof(LevelContentTests.Names), MemberType = typeof(LevelContentTests))]
    public void Each_entrance_leads_everywhere_on_foot_and_by_car(string level)
    {
        var entrances = Entrances(app.Assets.Load<Template>($"Levels/{level}/Level")!.Root).ToList();
        Assert.NotEmpty(entrances);
        foreach (var entrance in entrances)
        {
            foreach (var drives in new[] { false, true })
            {
                // Entering must be a real change of place, so the party starts from Way_Den, and
                // from Way_Halt when Way_Den itself is under test.
                GoTo(level == "Way_Den" ? "Way_Halt" : "Way_Den", "EnterPoint");
                // A new car each time keeps fuel and driving of the previous round out of this
                // one.
                World.Vehicle = new Game.VehicleData { proto = Car, fuel = 30, drive = drives };
                GoTo(level, entrance);
                // Nothing is searched until the query is read on the next line, while the party
                // still stands at this entrance.
                var closed = Goals().Where(x => !HasWay(x)).Select(x => x.Name);
                Assert.True(!closed.Any(), $"{entrance}, {(drives ? "by car" : "on foot")}: nobody gets to {string.Join(", ", closed)}");
            }
        }
    }

    /// <summary>
    /// The car is parked in ShoreHouse and counted there (1), follows to the map (1), stays on it
    /// when the party walks back in (0, then 1 on the map again), stands in ShoreHouse once driven
    /// there (1), and is no parked car on the map while driven (0).
    /// </summary>
    [Fact]
    public void A_car_that_was_taken_along_stands_nowhere_else()
    {
        GoTo("ShoreHouse", "EnterPoint");
        World.AddVehicle(Car);
        World.VehicleAddFuel(30);
        World.VehicleEject(World.PlayerCharacter!.Position, System.Numerics.Quaternion.Identity);
        Assert.Equal(1, Cars());
        GoTo("WorldMap", "_WorldMap");
        Assert.Equal(1, Cars());
        GoTo("ShoreHouse", "EnterPoint");
        Assert.Equal(0, Cars());
        GoTo("WorldMap", "_WorldMap");
        Assert.Equal(1, Cars());
        World.Vehicle!.drive = true;
        GoTo("ShoreHouse", "EnterPoint");
        Assert.Equal(1, Cars());
        World.Vehicle.drive = true;
        GoTo("WorldMap", "_WorldMap");
        Assert.Equal(0, Cars());

        int Cars() => app.Scene.FindAll<InteractiveComponent>().Count(x => x.Name == ParkedCar);
    }

    /// <summary>
    /// Driving onto the map tells nothing. Driven into the Dam and left there, the car is mentioned
    /// once on the next visit to the map, and not again on the one after.
    /// </summary>
    [Fact]
    public void Whoever_leaves_the_dam_by_its_drain_is_told_once_where_the_car_stands()
    {
        // Whoever sits in it knows where it is.
        World.Vehicle = new Game.VehicleData { proto = Car, fuel = 30, drive = true, location = "ShoreHouse" };
        AssertTold("ShoreHouse", 0);
        GoTo("Dam", "EnterPoint");
        GoTo("LastWater", "FromDam");
        AssertTold("Dam", 1);
        GoTo("LastWater", "EnterPoint");
        AssertTold("Dam", 0);

        void AssertTold(string place, int times)
        {
            // Cleared first, so that only lines from this arrival are counted.
            World.HUD.Log.Clear();
            GoTo("WorldMap", "_WorldMap");
            app.RunUntil(() => !World.HUD.HasWaitState, 10);
            app.RunFrames(5);
            var name = Localization.Localize("location." + place.ToLowerInvariant());
            Assert.Equal(times, World.HUD.Log.Lines.Count(x => x.EndsWith(name + ".", StringComparison.Ordinal)));
        }
    }

    static IEnumerable<string> Entrances(SceneObject place)
    {
        // Goes depth first, and never tests the name of the root it was given.
        foreach (var child in place.Children)
            foreach (var name in Entrances(child).Concat(EntranceName().IsMatch(child.Name) ? [child.Name] : []))
                yield return name;
    }

    /// <summary>Ways out, people and things.</summary>
    IEnumerable<Component> Goals() => app.Scene.FindAll<LevelOut>().Cast<Component>().Concat(Game.GetAllEntities().Where(x => x != World.PlayerCharacter && x.Name != ParkedCar));

    static bool HasWay(Component goal)
    {
        // Found is read right after the call, which relies on the callback running before FindPath
        // returns.
        var found = false;
        Pathfinder.Instance!.FindPath(0, World.PlayerCharacter!.Position, goal.Position, path => found = path.Count > 0, true, false, false);
        // Who stands beside it need not go anywhere.
        return found || Distances.CellsTo(goal.Position, World.PlayerCharacter.Position) < 3;
    }

    void GoTo(string level, string entrance)
    {
        World.NextLevel(level, entrance, true, false);
        Assert.True(app.RunUntil(() => World.LevelName == level && !World.IsLevelLoading, 10), $"{level} doesn't come");
        app.RunFrames(5);
    }

    /// <summary>
    /// Takes FromDam and AttackPoint_3, but not AttackPoint_12, which has a second digit, nor a
    /// bare From.
    /// </summary>
    [GeneratedRegex(@"^(EnterPoint|From\w+|AttackPoint_\d)$")]
    private static partial Regex EntranceName();
}
