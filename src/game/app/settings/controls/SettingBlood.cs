/*
 * Ties a toggle to the live GameSettings.Blood, which Save then stores.
 */
namespace Zelk;

public sealed class SettingBlood : SettingToggle
{
    protected override bool Value
    {
        get => GameSettings.Blood;
        set => GameSettings.Blood = value;
    }

    public override void Save() => GameSettings.SavePrefsBlood();
}
