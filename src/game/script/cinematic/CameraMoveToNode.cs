namespace Zelk;

/// <summary>Takes the place of a point, and looks where that points.</summary>
public sealed class CameraMoveToNode : CameraMoveNode
{
    protected override void Move(CameraControl camera, SceneObject finalPoint, float time)
    {
        // After a cut, what somebody said in the last picture would hang over nobody.
        if (time <= 0 && Game.World.HUD.m_Whoop.Exists(out var lines))
            lines.ClearAll();
        camera.CinematicMoveTo(finalPoint, time);
    }
}
