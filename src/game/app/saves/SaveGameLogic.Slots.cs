using System.Globalization;
using Zelk.Utils;

namespace Zelk.SaveLoad;

/// <summary>Where saves lie: an archive for each slot, and the work folder with all levels visited since the game began.</summary>
public static partial class SaveGameLogic
{
    public const string SAVE_VERSION = "v10";
    public const string SAVE_WILDCARD = "*" + ArchiveExtension;

    /// <summary>What one key saves into and another loads.</summary>
    public const int QuickSlot = 0;

    internal const string ArchiveExtension = ".sg";

    const string UnfinishedExtension = ".progress";
    const string ScreenshotFile = "Screenshot.png";

    /// <summary>The work folder.</summary>
    public static string ProgressPath => WorkFolder.Path;

    /// <summary>For add-ons that tell how many there are, whoever made them.</summary>
    public static int GetSavesCount => Directory.GetFiles(Files.DataFolder, SAVE_WILDCARD).Length;

    /// <summary>A file of the work folder.</summary>
    public static string GetProgressPath(string file) => WorkFolder.FileAt(file);

    public static string GetSaveFileName(int slotId) => string.Create(CultureInfo.InvariantCulture, $"Save_{slotId}_{SAVE_VERSION}");

    /// <summary>Without an extension.</summary>
    public static string GetSaveGamePath(int slotId) => Path.Combine(Files.DataFolder, GetSaveFileName(slotId));

    /// <summary>The picture of a slot of an old version.</summary>
    public static string GetSaveGameImagePath(int slotId) => Path.Combine(GetSaveGamePath(slotId), ScreenshotFile);

    public static bool SaveExist(int slotId) => File.Exists(GetSaveGamePath(slotId) + ArchiveExtension);

    /// <summary>When the slot was last saved into; false, and the smallest date, for an empty slot.</summary>
    public static bool GetSaveMetaSlotWriteTime(int slotId, out DateTime lastModified)
    {
        lastModified = DateTime.MinValue;
        var path = GetSaveGamePath(slotId);
        var file = SaveExist(slotId) ? path + ArchiveExtension : Path.Combine(path, WorkFolder.HeaderFile);
        if (!File.Exists(file))
            return false;
        lastModified = Files.LastWrite(file);
        return true;
    }

    /// <summary>Over what the other slot holds. It stays as old as it is.</summary>
    public static void MoveSave(int from, int to) => ReplaceSave(GetSaveGamePath(from) + ArchiveExtension, GetSaveGamePath(to) + ArchiveExtension);

    /// <summary>
    /// Of a slot with an archive and a folder of an old version only the archive goes. The player is told when it stays.
    /// </summary>
    public static void RemoveSave(int slotId)
    {
        var path = GetSaveGamePath(slotId);
        var failure = Attempt(
            () =>
            {
                if (SaveExist(slotId))
                    Files.Delete(path + ArchiveExtension);
                else
                    FileUtils.DeleteDirectoryRecursive(path);
            },
            "notification.remove_error");
        if (failure is not null)
            Game.World.HUD.InfoMessage.Show(InfoMessage.MessageType.Warn, "", Localization.Localize(failure), null);
    }
}
