namespace Zelk;

/// <summary>Stands above the closed screen of settings: has it read what is stored, and opens it.</summary>
public sealed class SettingsInitializer : Component
{
    SettingForm _settings = null!;
    EventList _onSettingsDisable = new();

    /// <summary>Shows the window around the form, or puts it away.</summary>
    public void ShowSettings(bool isOn)
    {
        var window = _settings.SceneObject.Parent!;
        if (window.Active != isOn)
            window.SetActive(isOn);
    }

    public void OnSettingsDisable(SettingForm settings) => _onSettingsDisable.Raise();

    protected override void OnStart()
    {
        _settings.onSettingsDisable += OnSettingsDisable;
        _settings.LoadSettings();
    }

    protected override void OnDestroy()
    {
        if (_settings != null)
            _settings.onSettingsDisable -= OnSettingsDisable;
    }
}
