/*
 * Enters each level by its EnterPoint and checks that things can be used, names differ, everyone
 * and every way out can be reached, and each way out leads to a level and entrance that exist.
 * Names finds the levels on disk and feeds other tests too. Errors logged from the constructor
 * until Dispose are gathered by Note, and any of them fails the level.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

public sealed class LevelContentTests : IDisposable
{
    const string Levels = "Levels/";

    /// <summary>
    /// A level is named after the folder that holds its Level.template: Levels/Dam/Level.template
    /// gives Dam. Ordinal order keeps the list the same on every machine.
    /// </summary>
    public static TheoryData<string> Names => [.. Directory.GetFiles(Path.Combine(ProjectFolder.Content, Levels), "Level.template", SearchOption.AllDirectories)
        .Select(x => Path.GetFileName(Path.GetDirectoryName(x)!)).Order(StringComparer.Ordinal)];

    readonly List<string> errors = [];

    /// <summary>
    /// The event is static, so Dispose has to take the handler off, or it would go on gathering for
    /// later tests.
    /// </summary>
    public LevelContentTests() => Log.Written += Note;

    public void Dispose() => Log.Written -= Note;

    [Theory]
    [MemberData(nameof(Names))]
    public void A_level_can_be_entered_walked_and_left(string name)
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
        var world = Game.World;
        // Nobody else is met on the way.
        world.LastEncounterType = "Camp";
        world.NextLevel(name, "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => world.LevelName == name && !world.IsLevelLoading, 5));
        app.RunFrames(10);
        Assert.Empty(GameUtils.TestInteractiveObjectsPath().Select(x => $"{x.Name}: {Fault(x)}"));
        Assert.False(world.battle.InBattle, "whoever arrives wants to look around first");
        var names = app.Scene.FindAll<CharacterComponent>().Select(x => x.GetShortName()).ToList();
        // Two characters with the same short name fail here, since the list must equal itself
        // without duplicates.
        Assert.Equal(names.Distinct(), names);

        // The start is taken once, so all ways are measured from the entrance.
        var (grid, start) = (Pathfinder.Instance!, world.PlayerCharacter!.Position);
        foreach (var entity in Game.GetAllEntities().Where(x => x != world.PlayerCharacter))
            Assert.True(HasWay(entity.Position), $"nobody gets to {entity.Name}");
        foreach (var exit in app.Scene.FindAll<LevelOut>())
        {
            Assert.True(HasWay(exit.Position), $"nobody gets to {exit.Name}");
            var target = app.Assets.Load<Template>($"{Levels}{exit.LevelPath}/Level");
            // There the party stands where it left the map.
            var onMap = exit is { LevelPath: "WorldMap", EnterPoint: "_WorldMap" };
            Assert.True(target != null && (onMap || target.Root.FindDeep(exit.EnterPoint) != null), $"{exit.Name} leads to {exit.EnterPoint} in {exit.LevelPath}, which does not exist");
        }
        Assert.Empty(errors);

        bool HasWay(System.Numerics.Vector3 to)
        {
            // Relies on the callback having run by the time FindPath returns.
            var found = false;
            grid.FindPath(0, start, to, path => found = path.Count > 0, true, false, false);
            return found;
        }
    }

    static string Fault(EntityComponent thing)
    {
        // Names the likely reason for a thing that can't be used. The lock comes first, and then,
        // for doors only, the first of its places whose cell is missing or not walkable.
        if (thing is DoorComponent { door: { lockLevel: > 0, m_Open: true } } or ChestComponent { chest: { lockLevel: > 0, open: true } })
            return "it is locked and open";
        var places = thing is DoorComponent ? thing.SceneObject.Get<PlacePoints>() : null;
        var closed = places == null ? null : Array.Find(places.GetPoints(false), x => Pathfinder.Instance!.FindNode(x.Position) is not { walkable: true });
        return closed == null ? "no cell beside it is free" : $"the cell at its place '{closed.Name}', {closed.Position}, is closed";
    }

    void Note(LogEntry entry)
    {
        // Warnings and plain messages don't fail a level.
        if (entry.Kind is LogKind.Error or LogKind.Exception)
            errors.Add(entry.Message);
    }
}
