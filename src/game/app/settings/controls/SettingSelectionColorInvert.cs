/*
 * Holds its state in GameSettings alone and stores it through the method for the selection colour.
 */
namespace Zelk;

public sealed class SettingSelectionColorInvert : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.SelectionColorInvert;
        set => GameSettings.SelectionColorInvert = value;
    }

    public override void Save() => GameSettings.SavePrefsSelectionColor();
}
