namespace Zelk;

public sealed class SettingHBAOPlus : SettingToggle
{
    protected override bool Value
    {
        get => HBAOPlus.useHBOAPlus;
        set => HBAOPlus.useHBOAPlus = value;
    }

    public override void Save() => Preferences.Set("HBAOPlus", Switch.IsOn ? 1 : 0);
}
