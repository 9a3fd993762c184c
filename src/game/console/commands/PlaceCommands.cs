/*
 * Moves the player between levels, starts encounters, and handles the map, the vehicle and the
 * fog. ChangeLocation and Encounter both travel through Go, which checks that the level exists
 * before the game is told to leave the present one. The other handlers pass their arguments on to
 * the game world or to an object in the level.
 */
namespace Zelk;

/// <summary>What the console does to places and ways.</summary>
static class PlaceCommands
{
    /// <summary>
    /// Used by ChangeLocation when no entrance is named.
    /// </summary>
    const string Entrance = "EnterPoint";

    static Game Game => Game.World;

    public static string? ChangeLocation(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage example:<color=green> ChangeLocation levelname</color>  Example: ChangeLocation WorldMap ";
        // The comparison minds case, so only the exact name of the present level is refused here.
        if (command.args[0] == Game.LevelName)
            return "<color=red> Please enter a new location </color>";
        Go(command.args[0], command.args.Length > 1 ? command.args[1] : Entrance);
        return null;
    }

    public static string? ResetLocation(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage example:<color=green> ResetLocation levelname</color>  Example: ResetLocation Z_1 ";
        Game.ResetLevel(command.args[0]);
        return null;
    }

    public static string? Teleport(ConsoleCommand command)
    {
        Game.DebugTeleport();
        return null;
    }

    public static string? Explosion(ConsoleCommand command)
    {
        Game.DebugExplosion();
        return null;
    }

    public static string? MainMenu(ConsoleCommand command)
    {
        Game.World.HUD.GoToMainMenu();
        return null;
    }

    public static string? Encounter(ConsoleCommand command)
    {
        // The query is lazy and is walked once, either by the listing or by the search below.
        var all = ResourceManager.LoadAll<EncountersProto>("Entities/Encounter", ResourceManager.EXT_ASSET).SelectMany(x => x.encounters);
        if (command.args.Length == 0)
            return "Trigger encounter ( 1 arg name, 2-nd arg optonal levelname)" + string.Concat(all.Select(x => "\n" + x._type));
        var type = command.args[0];
        // Case is ignored. An unknown type ends the command silently, with LastEncounterType
        // untouched.
        if (all.FirstOrDefault(x => x._type.Equals(type, StringComparison.OrdinalIgnoreCase)) is not { } met)
            return null;
        // The type is noted before Go runs, so it stays noted even if Go throws because the level
        // is missing.
        Game.LastEncounterType = type;
        // A level given by hand need not be among the encounter's own; without one, a random entry
        // of _levels is taken.
        var level = command.args.Length > 1 ? command.args[1] : met._levels[Rand.Range(0, met._levels.Length)];
        Go(level, Zelk.Encounter.Entrance(met._canAttack));
        return null;
    }

    public static string? SetEncounter(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Set encounter by name";
        // The name is stored unchecked and no travel begins, unlike in Encounter.
        Game.LastEncounterType = command.args[0];
        return null;
    }

    public static string? UnlockMap(ConsoleCommand command)
    {
        Game.map.DebugOpen();
        return null;
    }

    /// <summary>A vehicle, with the player at its wheel.</summary>
    public static string? Pobeda(ConsoleCommand command)
    {
        // The vehicle has to be added first, because the next lines work on Game.Vehicle and its
        // fuel.
        Game.AddVehicle("Pobeda");
        Game.Vehicle!.drive = true;
        Game.VehicleAddFuel(command.GetIntValue(0));
        return null;
    }

    public static string? AddFuel(ConsoleCommand command)
    {
        Game.VehicleAddFuel(command.args.Length == 0 ? 100000 : command.GetFloatValue(0));
        return null;
    }

    public static string? Fog(ConsoleCommand command)
    {
        // Only the number 1 turns the fog on; 0, 2 or any other turns it off. The level needs an
        // object named "Level" that carries an EnvironmentLevel.
        GameUtils.FindInLevel("Level")!.Get<EnvironmentLevel>()!.ApplyFog(command.GetIntValue(0) == 1);
        return null;
    }

    /// <summary>A level that isn't there would leave the player in the middle of nothing.</summary>
    static void Go(string level, string entrance)
    {
        // The template is loaded merely to see whether it exists: "WorldMap" is looked for at
        // Levels/WorldMap/Level. Throwing here keeps NextLevel from being called.
        if (ResourceManager.Load<Template>($"Levels/{level}/Level", ResourceManager.EXT_TEMPLATE) == null)
            throw new ArgumentException($"There is no level '{level}'.");
        Game.NextLevel(level, entrance, true, false);
    }
}
