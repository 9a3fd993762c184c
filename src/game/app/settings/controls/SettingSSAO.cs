namespace Zelk;

/// <summary>Soft shadows in corners.</summary>
public sealed class SettingSSAO : SettingToggle
{
    const string Key = "PostImageEffects_SSAO";

    [NonSerialized]
    bool prevState;

    protected override bool Value
    {
        get => prevState;
        set
        {
            prevState = value;
            if (Game.World.cameraControl is var camera && camera != null)
                camera.EnableSSAO(value);
        }
    }

    public override void Save() => Preferences.Set(Key, Switch.IsOn ? 1 : 0);

    protected override void OnEnable()
    {
        prevState = Preferences.GetInt(Key) == 1;
        base.OnEnable();
    }
}
