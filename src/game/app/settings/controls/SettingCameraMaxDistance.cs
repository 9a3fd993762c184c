/*
 * Sets both of the camera's greatest distances together, then has the camera and the terrain's
 * detail follow. Without a camera it shows the least value and ignores changes.
 */
namespace Zelk;

/// <summary>How far the camera goes away from what it looks at.</summary>
public sealed class SettingCameraMaxDistance : SettingRange
{
    protected override float Value
    {
        get => Game.World.cameraControl.Exists(out var camera) ? camera.distanceMax : _minValue;
        set
        {
            var camera = Game.World.cameraControl;
            if (camera == null)
                return;
            camera.distanceMax = camera.distancePhoneMax = value;
            camera.UpdateActualDistance();
            Game.World.UpdateTerrainDrawDetailDistance();
            camera.UpdatePosition();
        }
    }

    public override void Save() => SaveCamera();

    protected override void OnEnable()
    {
        // The multiplier is the camera's, and is set first so that the base already works with it.
        if (Game.World.cameraControl.Exists(out var camera))
            _multiplier = camera.GetMultiplier();
        base.OnEnable();
    }
}
