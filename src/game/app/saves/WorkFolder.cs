namespace Zelk.SaveLoad;

/// <summary>
/// Where the running game lies. Each start empties it, so a game that is started while another one runs takes a folder of
/// its own: else the first would lose all levels visited, and save the loss.
/// </summary>
static class WorkFolder
{
    const string Name = "Progress";
    const int MostGames = 9;

    static string dataFolder = "";
    static string path = "";

    /// <summary>Open, and so closed to others, as long as the program runs.</summary>
    static FileStream? claim;

    public static string Path
    {
        get
        {
            if (dataFolder != Files.DataFolder)
                Claim(dataFolder = Files.DataFolder);
            return path;
        }
    }

    static void Claim(string folder)
    {
        claim?.Dispose();
        claim = null;
        for (var number = 1; number <= MostGames && claim is null; number++)
        {
            path = System.IO.Path.Combine(folder, number == 1 ? Name : $"{Name} {number}");
            claim = TryOpen(path + ".lock");
        }
        // Where nothing can be held, nothing tells games apart.
        if (claim is null)
            path = System.IO.Path.Combine(folder, Name);
    }

    static FileStream? TryOpen(string file)
    {
        try
        {
            return File.Open(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"'{file}' belongs to another game: {e.Message}");
            return null;
        }
    }
}
