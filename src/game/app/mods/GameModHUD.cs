namespace Zelk;

/// <summary>Shows the libraries that lie in the folder for them. A click switches one on or off for the next start.</summary>
public sealed class GameModHUD : Component
{
    /// <summary>A button with a text.</summary>
    Template modItem = null!;

    SceneObject activate = null!;
    SceneObject unactivate = null!;

    /// <summary>Tells where to put them.</summary>
    LocText? place;

    [NonSerialized]
    GameMods gameMods = new();

    [NonSerialized]
    bool _changed;

    /// <summary>Reads the title without running anything of the library.</summary>
    public static ModInfo FetchModInfo(string fileName)
    {
        try
        {
            return new ModInfo { Title = CodeLibrary.ReadTitle(fileName) };
        }
        catch (Exception e)
        {
            Log.Error($"Failed to load assembly {fileName}. Error: {e.Message}");
            return new ModInfo { Title = $"<color=#FF0000>{Path.GetFileNameWithoutExtension(fileName)}</color>" };
        }
    }

    public void ModClick(SceneObject sender, string fileName)
    {
        _changed = true;
        var isOn = gameMods.Contains(fileName);
        sender.SetParent(isOn ? unactivate : activate, keepWorld: false);
        if (isOn)
            gameMods.Unactive(fileName);
        else
            gameMods.Active(fileName);
        // Authors end the game from outside as soon as they have clicked.
        gameMods.Save();
    }

    protected override void OnEnable()
    {
        activate.DestroyChildren();
        unactivate.DestroyChildren();
        gameMods = GameMods.Lookup();
        foreach (var file in gameMods.dlls)
            AddRow(file, activate);
        var folders = Game.World.Services.GetModFolders();
        if (place != null)
            place.SetTextValues(folders[0]);
        foreach (var folder in folders.Where(Directory.Exists))
            foreach (var file in Directory.GetFiles(folder, "*.dll", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                if (!gameMods.Contains(file))
                    AddRow(file, unactivate);
    }

    protected override void OnDisable()
    {
        gameMods.Save();
        // It may also go with the whole menu, and nobody is left then who would read this.
        if (_changed && !SceneObject.Active)
            Game.World.HUD.InfoMessage.Show(InfoMessage.MessageType.Info, Localization.Localize("mainmenu.mods"), Localization.Localize("mainmenu.mods_restart"), null);
    }

    void AddRow(string file, SceneObject under)
    {
        var row = modItem.Instantiate(under);
        row.GetInChildren<Label>()!.Text = FetchModInfo(file).Title;
        row.Get<Button>()!.OnClick.Add(() => ModClick(row, file), this);
    }

    public sealed class ModInfo
    {
        public string Title { get; set; } = "";
    }
}
