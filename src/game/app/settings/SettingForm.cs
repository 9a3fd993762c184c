/*
 * Passes loading, saving and redrawing on to the controls below it, inactive ones included, so
 * that those on hidden pages are not left out.
 */
namespace Zelk;

/// <summary>Holds the settings' controls, and stores what was changed when it closes.</summary>
public sealed class SettingForm : Component
{
    /// <summary>
    /// The empty handler lets OnDisable raise this without a null check.
    /// </summary>
    public event Action<SettingForm> onSettingsDisable = _ => { };

    public void SaveSettings()
    {
        // DoSave skips a control that was not marked by Dirty.
        foreach (var control in SceneObject.GetAllInChildren<SettingControl>(inactiveToo: true))
            control.DoSave();
        Preferences.Flush();
    }

    public void LoadSettings()
    {
        foreach (var control in SceneObject.GetAllInChildren<SettingControl>(inactiveToo: true))
            control.DoLoad();
    }

    /// <summary>Gives every action its usual keys again.</summary>
    public void ResetAllControls()
    {
        InputManager.ResetBinds();
        InvalidateAllControls();
    }

    public void InvalidateAllControls()
    {
        foreach (var control in SceneObject.GetAllInChildren<SettingInput>(inactiveToo: true))
            control.Invalidate();
        KeyName.UpdateAll();
    }

    protected override void OnDisable()
    {
        // Saved before the listeners are told, so that they find the new values stored.
        SaveSettings();
        onSettingsDisable(this);
    }
}
