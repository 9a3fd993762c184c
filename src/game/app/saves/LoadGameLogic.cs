using JSon;
using Zelk.Utils;

namespace Zelk.SaveLoad;

/// <summary>Turns a slot back into the running game. The driver's next step does the rest.</summary>
public static class LoadGameLogic
{
    /// <summary>
    /// An empty slot is no error. A damaged one leaves the running game as it is. True when the saved game comes.
    /// </summary>
    public static bool LoadGame(Game game, int slotId)
    {
        if (!SaveGameLogic.SaveExist(slotId) && !IsDirectorySlotValid(SaveGameLogic.GetSaveGamePath(slotId)))
            return false;
        if (PrepareLoadGame(SaveGameLogic.GetSaveFileName(slotId)))
        {
            game.ClearDataOnLoad();
            return true;
        }
        game.Msg(true, "notification.load_error");
        // The messages of play are not seen from the main menu.
        if (game.IsMainMenuMode)
            game.HUD.InfoMessage.Show(InfoMessage.MessageType.Warn, "", Localization.Localize("notification.load_error"), null);
        return false;
    }

    /// <summary>
    /// Lets the game go on in the work folder of a save, or in an empty one when no save is named. False, with the work folder
    /// untouched, when the save is not whole.
    /// </summary>
    public static bool PrepareLoadGame(string saveName)
    {
        if (saveName.Length == 0)
        {
            WorkFolder.Change(null);
            return true;
        }
        var next = WorkFolder.FindFreePlace();
        try
        {
            Unpack(saveName, next);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or FormatException or ArgumentException)
        {
            Log.Error($"'{saveName}' could not be loaded: {e.Message}");
            WorkFolder.RemoveLeftovers();
            return false;
        }
        WorkFolder.Change(next);
        return true;
    }

    /// <summary>A slot of an old version: the bare folder.</summary>
    public static bool IsDirectorySlotValid(string path) =>
        Directory.Exists(path) && Directory.EnumerateFiles(path).Any(x => x.Contains("save.dat", StringComparison.OrdinalIgnoreCase));

    public static void LoadHeader(Game game, string path) => game.DeserializeHeader(JParser.ParseFromFile(path)!);

    static void Unpack(string saveName, string folder)
    {
        var save = Path.Combine(Files.DataFolder, saveName);
        if (File.Exists(save + SaveGameLogic.ArchiveExtension))
            ZIPHelper.DecompressToDirectory(save + SaveGameLogic.ArchiveExtension, folder);
        else
            FileUtils.CopyDirectory(save, folder);
        if (!IsWhole(folder))
            throw new InvalidDataException("It holds no game.");
    }

    /// <summary>All without which nobody could play on: a level that there is, and a player.</summary>
    static bool IsWhole(string folder) =>
        JParser.ParseWholeFile(Path.Combine(folder, WorkFolder.HeaderFile)) is JObject header && HasLevel(header.StringOr("level", ""))
        && JParser.ParseWholeFile(Path.Combine(folder, WorkFolder.PlayerFile)) is JArray people && people.Childs.Any(Character.IsPlayable);

    static bool HasLevel(string level) =>
        level.Length > 0 && WorkFolder.CanKeepLevel(level) && ResourceManager.Has<Template>($"Levels/{level}/Level", ResourceManager.EXT_TEMPLATE);
}
