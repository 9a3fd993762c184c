namespace Zelk;

/// <summary>The display that the window opens on, from the next start on.</summary>
public sealed class SettingMonitor : SettingChoice
{
    InfoMessage? _settingsMesasge;

    protected override int Chosen
    {
        get => Screen.Display;
        set
        {
            Screen.Display = value;
            if (_settingsMesasge != null)
                _settingsMesasge.Show(InfoMessage.MessageType.Info, Localization.Localize("settings.display.change_title"), Localization.Localize("settings.display.change_desc"), null);
        }
    }

    public override void Save() => Preferences.Set(Screen.DisplayKey, List.Value);

    /// <summary>With one display there is nothing to choose.</summary>
    protected override void OnStart()
    {
        if (Screen.DisplayCount < 2)
            SceneObject.Parent!.SetActive(false);
    }

    protected override IEnumerable<string> Options()
    {
        var name = Localization.Localize("settings.display.monitor");
        return Enumerable.Range(1, Screen.DisplayCount).Select(x => Game.Format(name, x));
    }
}
