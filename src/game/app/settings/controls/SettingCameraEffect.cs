/*
 * Remembers the state itself instead of asking the camera, so a choice made without a camera is
 * still kept. A subclass gives the key and switches the effect in Enable.
 */
namespace Zelk;

/// <summary>An effect of the camera's picture, stored under a key of its own.</summary>
public abstract class SettingCameraEffect(string key) : SettingToggle
{
    [NonSerialized]
    bool prevState;

    protected override bool Value
    {
        get => prevState;
        set
        {
            prevState = value;
            if (Game.World.cameraControl.Exists(out var camera))
                Enable(camera, value);
        }
    }

    public override void Save() => Preferences.Set(key, Switch.IsOn ? 1 : 0);

    protected abstract void Enable(CameraControl camera, bool on);

    protected override void OnEnable()
    {
        // Read before the base runs, so that Value already answers with what is stored.
        prevState = Preferences.GetInt(key) == 1;
        base.OnEnable();
    }
}
