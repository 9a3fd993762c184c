namespace Zelk;

/// <summary>How much the world mirrors itself. For settings of add-ons.</summary>
public sealed class SettingReflection : SettingChoice
{
    protected override int Chosen
    {
        get => GameSettings.ReflectionMode;
        set => GameSettings.ReflectionMode = value;
    }

    public override void Save() => GameSettings.SavePrefsReflectionMode();

    protected override IEnumerable<string> Options() => Localize("settings.reflection.", "off", "min", "max");
}
