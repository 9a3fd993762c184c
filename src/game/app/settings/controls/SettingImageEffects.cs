namespace Zelk;

/// <summary>Effects of the whole picture, all at once.</summary>
public sealed class SettingImageEffects : SettingToggle
{
    const string Key = "PostImageEffects";

    [NonSerialized]
    bool prevState;

    protected override bool Value
    {
        get => prevState;
        set
        {
            prevState = value;
            if (Game.World.cameraControl is var camera && camera != null)
                camera.EnablePostImageEffects(value);
        }
    }

    public override void Save() => Preferences.Set(Key, Switch.IsOn ? 1 : 0);

    protected override void OnEnable()
    {
        prevState = Preferences.GetInt(Key) == 1;
        base.OnEnable();
    }
}
