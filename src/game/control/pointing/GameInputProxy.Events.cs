/*
 * Connects the player's pointing to the events around it, over two separate lifetimes. OnEnable
 * and OnDisable hold the global listeners and the events of the player, while OnLevelLoaded and
 * OnLevelExit hold those of the HUD, the camera and the battle, with _subscribed telling whether
 * the latter are attached. What is added in OnLevelLoaded has its counterpart in OnLevelExit, and
 * the two have to be changed together. The handlers bring the selection, the target position and
 * the joystick cursor up to date and then refresh the cell marker.
 */
using System.Numerics;

namespace Zelk.Input;

public sealed partial class GameInputProxy
{
    /// <summary>The interface and the level's events are listened to.</summary>
    [NonSerialized]
    bool _subscribed;

    /// <summary>
    /// Lives from OnEnable to OnDisable and passes a changed player on to SubscribeOnPlayer.
    /// </summary>
    [NonSerialized]
    IDisposable? playerChanges;

    public void OnManualTargetActivated()
    {
        // With the joystick in use, aiming goes on from a cursor that has to be visible. Without
        // it, the old pick is dropped and the target is Nowhere until the player points again.
        if (Hud.MoveJoystick.IsActive)
        {
            MoveTargetPosition(Vector2.Zero);
            Hud.JoystickCursor.SetActive(true);
        }
        else
        {
            SelectEntity(null);
            _targetPosition = Nowhere;
        }
        Hud.cellMarker.Clear();
        HideMovePoints();
        UpdateCellMarker();
    }

    public void OnManualTargetDeactivated()
    {
        // The cursor stays only if the joystick is active and a battle is on; either one missing
        // hides it.
        if (!Hud.MoveJoystick.IsActive || !InBattle)
            Hud.JoystickCursor.SetActive(false);
        MoveTargetPosition(Vector2.Zero);
        // In battle the marked entities stay marked when aiming by hand ends.
        if (!InBattle)
            Game.World.Player!.Selection.ClearSelection();
        UpdateCellMarker();
    }

    public void OnTurnBegin()
    {
        // Whoever points by hand has chosen nothing yet.
        if (!Hud.MoveJoystick.IsActive)
            return;
        // The marks of the last turn are gone, and its button is off.
        SelectEntity(null);
        Hud.JoystickCursor.SetActive(true);
        MoveTargetPosition(Vector2.Zero);
        UpdateCellMarker();
    }

    protected override void OnEnable()
    {
        GlobalEvents.AddListener<LevelLoaded>(OnLevelLoaded);
        GlobalEvents.AddListener<PrepareNextLevel>(OnLevelExit);
        playerChanges = Game.World.PlayerObservable.Subscribe(SubscribeOnPlayer);
        // The player may exist already, so it is attached directly too; a null player is ignored.
        SubscribeOnPlayer(Game.World.Player);
    }

    protected override void OnDisable()
    {
        if (Game.World.Player is { } player)
        {
            player.OnManualTargetActivated -= OnManualTargetActivated;
            player.OnManualTargetDeactivated -= OnManualTargetDeactivated;
            // Taking the last handler off a delegate leaves null, and the exclamation mark lets
            // that through to a member declared as not null.
            player.OnWeaponSwitch = (player.OnWeaponSwitch - UpdateCellMarker)!;
            player.OnPlayerTurnBegin -= OnTurnBegin;
        }
        playerChanges?.Dispose();
        GlobalEvents.RemoveListener<LevelLoaded>(OnLevelLoaded);
        GlobalEvents.RemoveListener<PrepareNextLevel>(OnLevelExit);
    }

    void SubscribeOnPlayer(PlayerControl? player)
    {
        if (player is null)
            return;
        player.OnManualTargetActivated += OnManualTargetActivated;
        player.OnManualTargetDeactivated += OnManualTargetDeactivated;
        player.OnWeaponSwitch += UpdateCellMarker;
        player.OnPlayerTurnBegin += OnTurnBegin;
    }

    void OnLevelLoaded(LevelLoaded level)
    {
        // Loading the same level again comes here with everything still attached. Without this
        // check HandleInteract would be added a second time and each press would be handled twice.
        if (_subscribed)
            return;
        _subscribed = true;
        Hud.MoveJoystick.OnActivate.Add(OnMoveJoystickActivated);
        Hud.MoveJoystick.OnDeactivate.Add(OnMoveJoystickDeactivated);
        Hud.MoveJoystick.OnChange.Add(Move);
        Hud.CameraJoystick.OnChange.Add(Rotate);
        Hud.InteractButton.OnPress.Add(HandleInteract);
        Hud.InteractButton.OnCancel.Add(CancelMenu);
        if (Game.World.cameraControl.Exists(out var camera))
            camera.OnViewChanged.Add(OnViewChanged);
        DisableJoysticks();
        Hud.InteractButton.SetTargetType(UseButton.TargetType.None);
        Game.World.gameEvents.onBattleEnd += OnBattleEnd;
        Game.World.gameEvents.onCharacterKillEvent += OnKill;
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.ResetCustomSpeed();
    }

    /// <summary>The same level again keeps all of it.</summary>
    void OnLevelExit(PrepareNextLevel next)
    {
        // Case is ignored, so going from "Town" to "town" counts as the same level: the listeners
        // stay, and so do the selected entity and the markers.
        if (!_subscribed || string.Equals(next.levelName, Game.World.mLevelName, StringComparison.OrdinalIgnoreCase))
            return;
        _subscribed = false;
        // Keeps an entity of the level being left from being acted on in the next one.
        _selectedEntity = null;
        HideMovePoints();
        Hud.cellMarker.Clear();
        Hud.MoveJoystick.OnActivate.Remove(OnMoveJoystickActivated);
        Hud.MoveJoystick.OnDeactivate.Remove(OnMoveJoystickDeactivated);
        Hud.MoveJoystick.OnChange.Remove(Move);
        Hud.CameraJoystick.OnChange.Remove(Rotate);
        Hud.InteractButton.OnPress.Remove(HandleInteract);
        Hud.InteractButton.OnCancel.Remove(CancelMenu);
        if (Game.World.cameraControl.Exists(out var camera))
            camera.OnViewChanged.Remove(OnViewChanged);
        Game.World.gameEvents.onBattleEnd -= OnBattleEnd;
        Game.World.gameEvents.onCharacterKillEvent -= OnKill;
    }

    void OnBattleEnd()
    {
        SelectEntity(null);
        UpdateCellMarker();
        // Whoever is still aiming by hand when the battle ends needs the cursor further on.
        if (!HasManualTarget)
            Hud.JoystickCursor.SetActive(false);
    }

    void OnKill(CharacterComponent victim, CharacterComponent? attacker)
    {
        // Other deaths leave the pick alone. If the picked one dies, it is let go, so that a later
        // press isn't taken as meant for it.
        if (victim != _selectedEntity)
            return;
        SelectEntity(null);
        UpdateCellMarker();
    }
}
