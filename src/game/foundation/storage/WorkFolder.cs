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
    static string root = "";

    /// <summary>Empty, unless something lies in the usual place that can't be moved away.</summary>
    static string otherPlace = "";

    /// <summary>Open, and so closed to others, as long as the program runs.</summary>
    static FileStream? claim;

    public static string Path => UsualPlace is var usual && otherPlace.Length > 0 ? otherPlace : usual;

    static string UsualPlace
    {
        get
        {
            if (dataFolder != Files.DataFolder)
                (root, otherPlace) = (Claim(dataFolder = Files.DataFolder), "");
            return System.IO.Path.Combine(root, Name);
        }
    }

    /// <summary>A folder beside the usual one that isn't there yet.</summary>
    public static string FindFreePlace()
    {
        for (var number = 1; ; number++)
            if ($"{UsualPlace}.{number}" is var place && !Directory.Exists(place))
                return place;
    }

    /// <summary>
    /// The game goes on in a folder that was made ready, or else in an empty one. The old folder is moved away as a whole and
    /// deleted last, since other programs may hold its files. What can't be moved or deleted stays, and the game works beside
    /// it.
    /// </summary>
    public static void Change(string? ready)
    {
        var usual = UsualPlace;
        var isFree = !Directory.Exists(usual) || TryMove(usual, FindFreePlace());
        otherPlace = isFree && (ready is null || TryMove(ready, usual)) ? "" : ready ?? FindFreePlace();
        RemoveLeftovers();
    }

    /// <summary>Names of levels come from saves too, so no folder that one names counts.</summary>
    public static string FileAt(string name) => System.IO.Path.Combine(Path, System.IO.Path.GetFileName(name));

    /// <summary>The stored list of a level bears its name, and must not lie over the rest of the game.</summary>
    public static bool CanKeepLevel(string level) =>
        System.IO.Path.GetFileName(level) + ".dat" is var file
        && !file.Equals(HeaderFile, StringComparison.OrdinalIgnoreCase) && !file.Equals(PlayerFile, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// What was made ready in vain, and old folders that could not be deleted at once. A player may keep copies beside them.
    /// </summary>
    public static void RemoveLeftovers()
    {
        if (!Directory.Exists(root))
            return;
        foreach (var folder in Directory.GetDirectories(root, Name + ".*"))
            if (folder != Path && IsNumbered(folder))
                Try(() => Files.DeleteFolder(folder));
    }

    /// <summary>As <see cref="FindFreePlace"/> names them.</summary>
    static bool IsNumbered(string folder) => System.IO.Path.GetExtension(folder) is { Length: > 1 } number && number.AsSpan(1).IndexOfAnyExceptInRange('0', '9') < 0
        && System.IO.Path.GetFileNameWithoutExtension(folder) == Name;

    static bool TryMove(string from, string to) => Try(() => Directory.Move(from, to));

    static bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"Something of an earlier game stays on the disk: {e.Message}");
            return false;
        }
    }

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
