namespace Zelk;

public sealed class SettingCameraInvert : SettingToggle
{
    protected override bool Value
    {
        get => Game.World.cameraControl is var camera && camera != null && camera.invertRotation;
        set
        {
            if (Game.World.cameraControl is var camera && camera != null)
                camera.invertRotation = value;
        }
    }

    public override void Save() => SaveCamera();
}
