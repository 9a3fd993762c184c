using System.Numerics;

namespace Zelk;

public sealed partial class DialogBeginNode
{
    const float FarthestShift = 6;

    /// <summary>The part of the screen, from its middle, in which somebody is seen well enough above the window.</summary>
    const float SeenPart = 0.4f;

    void BeginTalk(Vector3 position)
    {
        if (Game.World.PlayerCharacter.Exists(out var player))
        {
            player.BeginHeadLook(position);
            if (Game.World.cameraControl.Exists(out var camera))
                Show(camera, player.Position, position);
        }
        Game.World.TutorialController.HandleEvent(TutorialEvent.DialogStarted);
    }

    /// <summary>Looks at a place nearer to the camera where the window would hide one of them, which lifts both into the upper half of the screen.</summary>
    void Show(CameraControl camera, Vector3 player, Vector3 partner)
    {
        var shift = !snapToPlayer || !GameSettings.SnapCameraInDialog ? 0
            : !IsSeen(partner) ? MathF.Min(Vector3.Distance(partner, player), FarthestShift)
            : camera.IsCatchingUp || !IsSeen(player) ? Pathfinder.CellSize
            : 0;
        if (shift == 0)
        {
            camera.SetSnapPosition(camera.GetLookAtPostion());
            return;
        }
        var place = player - (Vector3.Transform(new Vector3(0, 0, shift), camera.GetOrient()) with { Y = 0 });
        camera.SetSnapPosition(place);
        camera.SetTargetPoint(place);
        Game.World.HUD.Dialog.HasMovedCamera = true;
    }

    static bool IsSeen(Vector3 position)
    {
        var canvas = Game.World.HUD.m_Canvas;
        var (at, size) = (CanvasHelper.WorldToCanvas(canvas, position), canvas.Size * SeenPart);
        return MathF.Abs(at.X) < size.X && at.Y > 0 && at.Y < size.Y;
    }
}
