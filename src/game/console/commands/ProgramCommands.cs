/*
 * Lists the console's commands, reports bugs, and saves, loads and supplies saved games by slot
 * number. SaveGame and LoadGame pass the slot to the save logic, while CopySaves moves whole
 * archives from the program's assets to the data folder.
 */
using System.Globalization;
using Zelk.SaveLoad;

namespace Zelk;

/// <summary>What the console does to saves and to itself.</summary>
static class ProgramCommands
{
    /// <summary>
    /// The last slot CopySaves looks for; slots start at 1.
    /// </summary>
    const int ReadySaves = 23;

    static Game Game => Game.World;

    public static string? Help(ConsoleCommand command) => string.Concat(Console.CommandDelegate.Keys.Select(x => x + "\n"));

    public static string? Bug(ConsoleCommand command)
    {
        Game.ReportBug();
        return null;
    }

    public static string? SaveGame(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Set game by slotID";
        SaveGameLogic.SaveGame(Game, command.GetIntValue(0), true);
        return null;
    }

    public static string? LoadGame(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Set game by slotID";
        LoadGameLogic.LoadGame(Game, command.GetIntValue(0));
        return null;
    }

    public static string? AutosaveTimeout(ConsoleCommand command)
    {
        // Anything but a single argument returns the usage and leaves the timeout as it was.
        if (command.args.Length != 1)
            return "Usage: set_autosave_timeout [seconds]";
        Game.CircleSavesController.Timeout = command.GetFloatValue(0);
        return null;
    }

    /// <summary>Puts the games that come with the program into the player's slots. There may be none.</summary>
    public static string? CopySaves(ConsoleCommand command)
    {
        for (var slot = 1; slot <= ReadySaves; slot++)
        {
            var archive = SaveGameLogic.GetSaveFileName(slot) + SaveGameLogic.ArchiveExtension;
            // The file name is the same in the assets and in the data folder, so archive 5 lands
            // in slot 5. A missing archive gives null and is passed over, and the later slots are
            // still tried.
            if (App.Current.Assets.ReadFile("Saves/" + archive) is { } bytes)
                Files.WriteBytes(Path.Combine(Files.DataFolder, archive), bytes);
        }
        return null;
    }
}
