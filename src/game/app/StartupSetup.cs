namespace Zelk;

/// <summary>What happens once, before the first scene.</summary>
public static class StartupSetup
{
    /// <summary>Makes the add-ons known that the player has put into the data folder.</summary>
    public static void LoadDLC()
    {
        var folder = ResourceManager.DlcPath;
        if (!Directory.Exists(folder))
        {
            Log.Info($"DLC directory is not exists ({folder})");
            return;
        }
        Log.Info($"Looking for mods ({folder})...");
        foreach (var file in Directory.GetFileSystemEntries(folder, "*.bundle").Order(StringComparer.Ordinal))
        {
            Log.Info($"Found dlc bundle ({file}). Try to load...");
            ResourceManager.AddBundle(Path.GetFileName(file), AssetBundle.Open(file));
        }
    }
}
