namespace Zelk;

/// <summary>Takes the place of a point, and looks where that points.</summary>
public sealed class CameraMoveToNode : CameraMoveNode
{
    protected override void Move(CameraControl camera, SceneObject finalPoint, float time) => camera.CinematicMoveTo(finalPoint, time);
}
