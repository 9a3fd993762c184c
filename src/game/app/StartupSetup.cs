namespace Zelk;

/// <summary>What happens once, in the first scene.</summary>
public sealed class StartupSetup : Component
{
    const string EntryPoint = "ModEntryPoint";

    AudioMixer? audioMixer;

    /// <summary>Makes the add-ons known that the player has put into the data folder.</summary>
    public static void LoadDLC()
    {
        var folder = ResourceManager.DlcPath;
        if (!Directory.Exists(folder))
        {
            Log.Detail($"DLC directory is not exists ({folder})");
            return;
        }
        Log.Detail($"Looking for mods ({folder})...");
        foreach (var file in Directory.GetFileSystemEntries(folder, "*.bundle").Order(StringComparer.Ordinal))
        {
            Log.Info($"Found dlc bundle ({file}). Try to load...");
            ResourceManager.AddBundle(Path.GetFileName(file), AssetBundle.Open(file));
        }
    }

    /// <summary>Runs the libraries that the player has switched on: each class "ModEntryPoint" becomes an object that outlives all scenes.</summary>
    public static void LoadMods()
    {
        foreach (var path in GameMods.Lookup().dlls)
        {
            Log.Info($"Load Assembly ({path})");
            try
            {
                foreach (var type in CodeLibrary.Load(path, EntryPoint))
                {
                    Log.Info($"Found entry point ({type.FullName}). Initializing...");
                    DataTypes.Add(type.Assembly);
                    ClassCreator.Add(type.Assembly);
                    var entry = new SceneObject(type.FullName!);
                    App.Current.Scene.KeepAcrossScenes(entry);
                    entry.Add(type);
                }
            }
            catch (Exception e)
            {
                Log.Error($"Failed to load assembly {path}. Error: {e.Message}");
            }
        }
    }

    protected override void OnCreate() => Screen.KeepOn();

    /// <summary>What was never chosen stays as it is.</summary>
    protected override void OnStart()
    {
        if (Preferences.Has("VSync"))
            Screen.VerticalSync = Preferences.GetInt("VSync");
        Sound.Volume = GameSettings.GetMasterVolume;
        if (audioMixer == null)
            return;
        foreach (var volume in (string[])["MusicVolume", "UIVolume", "VideoVolume", "WorldVolume"])
            if (Preferences.Has(volume))
                audioMixer.Set(volume, Preferences.GetFloat(volume));
    }
}
