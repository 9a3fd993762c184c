namespace Zelk;

/// <summary>A view without perspective.</summary>
public sealed class SettingCameraIsometric : SettingToggle
{
    protected override bool Value
    {
        get => Game.World.cameraControl.Exists(out var camera) && camera.isometric;
        set
        {
            var camera = Game.World.cameraControl;
            if (camera == null)
                return;
            camera.isometric = value;
            camera.UpdateViewMode(value);
            Game.World.UpdateTerrainDrawDetailDistance();
            // Brings the pitch to the usual one of this view.
            camera.Rotation = camera.Rotation;
            camera.UpdatePosition();
        }
    }

    public override void Save() => SaveCamera();
}
