namespace Zelk;

/// <summary>Brings the camera back to the player at once, for who has been moved by a script.</summary>
public sealed class CameraSnapNode : StateNode
{
    /// <summary>Looks the way that the player does, too.</summary>
    bool orientation;

    public override void Start()
    {
        var (control, camera) = (Game.World.Player, Game.World.cameraControl);
        if (control is null || camera == null)
            return;
        control.CameraSnap = true;
        camera.InvalidateSnapPosition();
        if (orientation)
            camera.SetOrientX(Rotations.ToEuler(control.CharacterComponent.SceneObject.Rotation).Y);
    }

    protected override void Keys(NodeKeys keys) => keys.Flag("orientation", ref orientation, usual: false);
}
