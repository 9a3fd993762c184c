/*
 * Works on the camera's invertRotation directly; without a camera it reads false and a change is
 * dropped.
 */
namespace Zelk;

public sealed class SettingCameraInvert : SettingToggle
{
    protected override bool Value
    {
        get => Game.World.cameraControl.Exists(out var camera) && camera.invertRotation;
        set
        {
            if (Game.World.cameraControl.Exists(out var camera))
                camera.invertRotation = value;
        }
    }

    public override void Save() => SaveCamera();
}
