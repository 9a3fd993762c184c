namespace Zelk;

/// <summary>Glides until the point is in the middle of the picture.</summary>
public sealed class CameraLookAtNode : CameraMoveNode
{
    protected override void Move(CameraControl camera, SceneObject finalPoint, float time) => camera.CinematicLookAt(finalPoint, time);
}
