using System.Numerics;

namespace Zelk;

public sealed partial class DialogBeginNode
{
    const float FarthestShift = 6;

    /// <summary>The part of the screen, from its middle, in which the partner is seen well enough beside the window.</summary>
    const float SeenPart = 0.4f;

    void BeginTalk(Vector3 position)
    {
        if (Game.World.PlayerCharacter is var player && player != null)
        {
            player.BeginHeadLook(position);
            if (Game.World.cameraControl is var camera && camera != null)
                camera.SetSnapPosition(snapToPlayer && GameSettings.SnapCameraInDialog && !IsSeen(position) ? Above(camera, player.Position, position) : camera.GetLookAtPostion());
        }
        Game.World.TutorialController.HandleEvent(TutorialEvent.DialogStarted);
    }

    static bool IsSeen(Vector3 position)
    {
        var canvas = Game.World.HUD.m_Canvas;
        var (at, size) = (CanvasHelper.WorldToCanvas(canvas, position), canvas.Size * SeenPart);
        return MathF.Abs(at.X) < size.X && at.Y > 0 && at.Y < size.Y;
    }

    /// <summary>Looks at a place nearer to the camera, which lifts both speakers into the upper half of the screen.</summary>
    static Vector3 Above(CameraControl camera, Vector3 player, Vector3 partner)
    {
        var distance = MathF.Min(Vector3.Distance(partner, player), FarthestShift);
        return player - (Vector3.Transform(new Vector3(0, 0, distance), camera.GetOrient()) with { Y = 0 });
    }
}
