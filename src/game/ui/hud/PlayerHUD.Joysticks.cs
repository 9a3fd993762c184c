using System.Numerics;

namespace Zelk;

// Sticks, their cursor and their button, all for touch screens.
public sealed partial class PlayerHUD
{
    Joystick? _moveJoystick;
    Joystick? _cameraJoystick;
    UseButton? _interactButton;
    SceneObject? _joystickCursor;

    public Joystick MoveJoystick => Part(ref _moveJoystick);

    public Joystick CameraJoystick => Part(ref _cameraJoystick);

    public UseButton InteractButton => Part(ref _interactButton);

    /// <summary>Shown over what the move stick has picked.</summary>
    public SceneObject JoystickCursor => _joystickCursor == null ? _joystickCursor = new SceneObject("JoystickCursor", SceneObject) : _joystickCursor;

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

    public void SetJoystickCursorType(UseButton.TargetType type)
    {
    }

    /// <summary>Shows the cursor at a point of the screen.</summary>
    public void SetCurcorPosition(Vector2 pos)
    {
        JoystickCursor.SetActive(true);
        JoystickCursor.Position = new Vector3(pos, 0);
    }
}
