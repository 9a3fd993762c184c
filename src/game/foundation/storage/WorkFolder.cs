namespace Zelk.SaveLoad;

/// <summary>
/// Where the running game lies. Each start empties it, so a game that is started while another one runs works elsewhere:
/// else the first would lose all levels visited, and save the loss.
/// </summary>
static class WorkFolder
{
    public const string HeaderFile = "save.dat";
    public const string PlayerFile = "player.dat";

    const string Name = "Progress";

    static string dataFolder = "";
    static string path = "";

    /// <summary>Open, and so closed to others, as long as the program runs.</summary>
    static FileStream? claim;

    public static string Path
    {
        get
        {
            if (dataFolder != Files.DataFolder)
                path = System.IO.Path.Combine(Claim(dataFolder = Files.DataFolder), Name);
            return path;
        }
    }

    /// <summary>Names of levels come from saves too, so no folder that one names counts.</summary>
    public static string FileAt(string name) => System.IO.Path.Combine(Path, System.IO.Path.GetFileName(name));

    /// <summary>The stored list of a level bears its name, and must not lie over the rest of the game.</summary>
    public static bool CanKeepLevel(string level) =>
        System.IO.Path.GetFileName(level) + ".dat" is var file
        && !file.Equals(HeaderFile, StringComparison.OrdinalIgnoreCase) && !file.Equals(PlayerFile, StringComparison.OrdinalIgnoreCase);

    static string Claim(string folder)
    {
        claim?.Dispose();
        try
        {
            Directory.CreateDirectory(folder);
            claim = File.Open(System.IO.Path.Combine(folder, Name + ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return folder;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"Another game runs, or nothing can be written here: {e.Message}");
            var elsewhere = Directory.CreateTempSubdirectory("vessaro-").FullName;
            AppDomain.CurrentDomain.ProcessExit += (_, _) => Files.DeleteFolder(elsewhere);
            return elsewhere;
        }
    }
}
