using System.Numerics;

namespace Zelk;

// Sticks, their cursor and their button, all for touch screens.
public sealed partial class PlayerHUD
{
    Joystick? _moveJoystick;
    Joystick? _cameraJoystick;
    UseButton? _interactButton;
    SceneObject? _joystickCursor;

    /// <summary>To attack, to speak, and for everything else.</summary>
    Picture[] _cursors = [];

    public Joystick MoveJoystick => Part(ref _moveJoystick);

    public Joystick CameraJoystick => Part(ref _cameraJoystick);

    public UseButton InteractButton => Part(ref _interactButton);

    /// <summary>Shown over what the move stick has picked.</summary>
    public SceneObject JoystickCursor => _joystickCursor == null ? _joystickCursor = new SceneObject("JoystickCursor", SceneObject) : _joystickCursor;

    /// <summary>As if the stick had been touched. For add-ons; players do it themselves.</summary>
    public void EnableJoystickMode()
    {
        MoveJoystick.SetActivated(true);
        JoystickCursor.SetActive(true);
    }

    public void DisableJoystickMode()
    {
        MoveJoystick.SetActivated(false);
        InteractButton.SetTargetType(UseButton.TargetType.None);
        JoystickCursor.SetActive(false);
    }

    // Sticks come with touch screens; the settings only bring them to rest.
    public void SetJoystickEnabled(bool isEnabled, bool settings)
    {
        if (_moveJoystick != null)
            _moveJoystick.Reset();
    }

    public void SetCameraJoystickEnabled(bool isEnabled, bool settings)
    {
        if (_cameraJoystick != null)
            _cameraJoystick.Reset();
    }

    /// <summary>Shows what the button would do with what the cursor points at.</summary>
    public void SetJoystickCursorType(UseButton.TargetType type)
    {
        if (JoystickCursor.Active)
            CursorsEnabler(SendsByPad ? -1 : type switch { UseButton.TargetType.Attack => 0, UseButton.TargetType.Speak => 1, _ => 2 });
    }

    /// <summary>Shows the cursor at a point of the screen.</summary>
    public void SetCurcorPosition(Vector2 pos)
    {
        JoystickCursor.SetActive(true);
        CursorsEnabler(0);
        JoystickCursor.Position = new Vector3(pos, 0);
    }

    void CursorsEnabler(int shown)
    {
        for (var i = 0; i < _cursors.Length; i++)
            _cursors[i].Enabled = i == shown;
    }
}
