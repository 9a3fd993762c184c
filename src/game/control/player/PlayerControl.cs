using System.Numerics;
using Zelk.Input;

namespace Zelk;

/// <summary>Carries out what the player orders. Whoever it leads is the player's character.</summary>
public sealed partial class PlayerControl : CharacterControl
{
    /// <summary>What was chosen last from the menu of a thing; its script asks for it.</summary>
    public ContextMenuHUD.MenuType DefultMenuAction;

    /// <summary>The thing that the player came near last.</summary>
    public EntityComponent? lastInteractive;

    /// <summary>Whose pocket the player is after.</summary>
    public EntityComponent? stealInteractive;

    public bool cameraAlwaysSnap;

    /// <summary>Action points that an open screen will cost.</summary>
    public int LockAP;

    /// <summary>The character tells of another weapon in hand.</summary>
    public Action OnWeaponSwitch = static () => { };

    OnLevelOut? levelOut;

    public delegate void OnLevelOut();

    public event Action OnManualTargetActivated = static () => { };

    public event Action OnManualTargetDeactivated = static () => { };

    public event Action OnPlayerTurnBegin = static () => { };

    /// <summary>Runs once, when the player next leaves a level.</summary>
    public event OnLevelOut onLevelOut
    {
        add => levelOut += value;
        remove => levelOut -= value;
    }

    public PlayerSelection Selection { get; private set; } = null!;

    /// <summary>Where the character is; maps follow it.</summary>
    public ObservableIntegralProperty<Vector3> Position { get; } = new(Vector3.Zero);

    /// <summary>In degrees around each axis.</summary>
    public ObservableIntegralProperty<Vector3> Rotation { get; } = new(Vector3.Zero);

    /// <summary>Asks the camera to jump to the player once.</summary>
    public bool CameraSnap { get; set; }

    public bool CameraAlwaysSnap => true;

    public bool LockInput { get; set; }

    public override bool IsInputLocked => LockInput;

    public override void OnStart()
    {
        Selection = new PlayerSelection(CharacterComponent);
        levelOut = null;
        Game.World.Player = this;
        CameraSnap = true;
        cameraAlwaysSnap = Preferences.GetInt(AlwaysSnapKey, InputManager.InputType == InputType.KeyMouse ? 0 : 1) != 0;
        BuildPatterns();
        // People speak otherwise to a woman.
        Localization.EnableOverride(CharacterComponent.Character.creatureProto.Exists(out var body) && !body.IsMale);
        Game.World.HUD.DisableJoystickMode();
    }

    /// <summary>Forgets what belongs to the level that is left.</summary>
    public void Reset()
    {
        (lastInteractive, stealInteractive, DefultMenuAction) = (null, null, ContextMenuHUD.MenuType.None);
        Selection.Reset();
        CharacterComponent.Cleanup();
    }

    public void SetHighlightLoot(bool isEnabled) => Selection.SetHighlightLoot(isEnabled);

    /// <summary>Faces the thing that the player came near last.</summary>
    public void LookAtLast()
    {
        if (lastInteractive != null && !CharacterComponent.TargetHasWaitAnimation)
            CharacterComponent.LookAt(lastInteractive.Position, true);
    }

    /// <summary>Where the player points: a stick moves no pointer, and points at what it has picked.</summary>
    public static Vector2 GetInputPosition(Vector3 targetPos)
    {
        var camera = Camera.Main;
        if (InputManager.InputType == InputType.KeyMouse || camera == null)
            return Engine.Input.Pointer;
        var place = camera.WorldToScreen(targetPos);
        return new Vector2(place.X, place.Y);
    }

    public void CloseContextMenu()
    {
        var menu = Game.World.HUD.ContextMenu;
        if (!menu.IsShown)
            return;
        menu.Cancel();
        menu.Hide();
    }

    /// <summary>Tells all who waited for it that the player leaves the level.</summary>
    public void LevelOut()
    {
        var waiting = levelOut;
        levelOut = null;
        waiting?.Invoke();
        CharacterComponent.OnLevelOut();
    }
}
