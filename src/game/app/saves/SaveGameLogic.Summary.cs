using System.Text;
using JSon;

namespace Zelk.SaveLoad;

public static partial class SaveGameLogic
{
    static readonly Dictionary<int, SaveGameMeta> _metadata = [];

    /// <summary>What the save screen shows of a slot. It is read anew only after the slot has changed.</summary>
    public static SaveGameMeta GetSaveGameMetaInfo(int slotId)
    {
        GetSaveMetaSlotWriteTime(slotId, out var lastModified);
        if (!_metadata.TryGetValue(slotId, out var known) || known.lastModified != lastModified)
            _metadata[slotId] = known = GetSaveGameMetaInternal(GetSaveGamePath(slotId));
        return known;
    }

    /// <summary>Whether the slot holds the game that is being played, and not another one, or none.</summary>
    public static bool IsOfGame(Game game, int slotId) => GetSaveGameMetaInfo(slotId).game == new SaveGameMeta(game.SerializeHeader(), default).game;

    /// <summary>Of an archive or a folder, named without extension. One that cannot be read is like an empty slot.</summary>
    public static SaveGameMeta GetSaveGameMetaInternal(string savePath)
    {
        var (archive, header) = (savePath + ArchiveExtension, Path.Combine(savePath, WorkFolder.HeaderFile));
        var packed = File.Exists(archive);
        var bytes = packed ? GetFileFromSave(WorkFolder.HeaderFile, archive, savePath) : Files.ReadBytes(header);
        try
        {
            if (bytes is not null && JParser.Parse(Encoding.UTF8.GetString(bytes)) is JObject record)
                return new SaveGameMeta(record, Files.LastWrite(packed ? archive : header));
        }
        catch (FormatException e)
        {
            Log.Exception(e);
        }
        return new SaveGameMeta();
    }

    /// <summary>One file out of an archive; none, and a line in the log, when the archive cannot be read.</summary>
    public static byte[]? GetFileFromSave(string file, string save, string path)
    {
        try
        {
            return ZIPHelper.DecompressToFileBytes(save, file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Exception(e);
            return null;
        }
    }
}
