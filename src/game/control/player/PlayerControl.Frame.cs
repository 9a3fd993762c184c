using System.Numerics;
using Zelk.Input;

namespace Zelk;

public sealed partial class PlayerControl
{
    const string NightVision = "NightVision";
    const string AlwaysSnapKey = "CameraAlwaysSnap";

    /// <summary>The camera that shows its picture in green; it may outlast the player's body, or the body it.</summary>
    static CameraControl? _nightVision;

    bool _turnOffTtackingDelay = true;
    Vector3 _prevPos;

    public override void OnUpdate()
    {
        if (CharacterComponent != null)
        {
            Position.Set(CharacterComponent.Position);
            Rotation.Set(CharacterComponent.SceneObject.Euler);
        }
        UpdateNightVision();
        Selection.Update();
        if (!LockInput && !CharacterComponent!.IsDead)
            ShowDestination();
        // An attack is paid for when it begins, while a turn goes on only after it.
        if (Game.World.battle.IsPlayerOwnTurn.Value && !CharacterComponent!.IsMoving)
            DrawReach();
        if (InputManager.GetKeyUp(InputManager.Action.CameraLock) && !Game.World.HUD.HasModal && !Game.World.console.IsActive)
            SwitchCameraLock();
    }

    void UpdateNightVision()
    {
        var cap = CharacterComponent.Character.Cap;
        var on = cap is { Enabled: true, Prototype: var proto } && proto != null && proto.HasPerk(UniformPerk.NightVision);
        var camera = Game.World.cameraControl;
        if (camera == null || on == (_nightVision == camera))
            return;
        if (on)
            camera.BeginPostprocess(NightVision);
        else
            camera.EndPostprocess(NightVision);
        _nightVision = on ? camera : null;
    }

    /// <summary>Marks where the character is going; the camera looks there once for each new place.</summary>
    void ShowDestination()
    {
        var hud = Game.World.HUD;
        var marker = hud.GetApprovedMovePoint;
        var path = CharacterComponent.Path;
        if (path.Count == 0 || hud.Dialog.mInDialog)
        {
            marker.SetActive(false);
            _turnOffTtackingDelay = true;
            return;
        }
        var goal = path[^1].GetPosition();
        marker.SetPosition(goal);
        marker.SetActive(true);
        if (marker.apText != null)
            marker.apText.Text = "";
        if (!_turnOffTtackingDelay && _prevPos == goal)
            return;
        if (Game.World.cameraControl.Exists(out var camera))
            camera._trackingDelay = false;
        (_prevPos, _turnOffTtackingDelay) = (goal, false);
    }

    void SwitchCameraLock()
    {
        var camera = Game.World.cameraControl;
        // What the camera does counts: it follows from the start, whatever was stored.
        cameraAlwaysSnap = camera == null ? !cameraAlwaysSnap : !camera.FollowsPlayer;
        if (camera != null)
            camera.RequestSnapToPlayer(cameraAlwaysSnap);
        CameraSnap = cameraAlwaysSnap;
        Preferences.Set(AlwaysSnapKey, CameraAlwaysSnap ? 1 : 0);
        Preferences.Flush();
    }
}
