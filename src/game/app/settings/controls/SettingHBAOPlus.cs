namespace Zelk;

/// <summary>For machines with finer soft shadows in corners; none is said to have them.</summary>
public sealed class SettingHBAOPlus : SettingToggle
{
    protected override bool Value
    {
        get => HBAOPlus.useHBOAPlus;
        set => HBAOPlus.useHBOAPlus = value;
    }

    public override void Save() => Preferences.Set("HBAOPlus", Switch.IsOn ? 1 : 0);
}
