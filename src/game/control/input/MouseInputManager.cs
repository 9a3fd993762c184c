using System.Numerics;
using static Zelk.Engine.Input;

namespace Zelk;

/// <summary>Hides the mouse pointer while a gamepad is played, and shows it again for a click or a touch.</summary>
public sealed class MouseInputManager
{
    const double ShownFor = 3;

    bool visible;
    double lastActionTime;
    Vector2 lastPos;

    static bool IsPadPlayed => InputManager.InputType != InputType.KeyMouse;

    static bool HasButton => CallsPointer || Touches.Count > 0 || Held(KeyCode.MouseRight);

    public void Update()
    {
        if (!IsPadPlayed)
            return;
        var acts = HasButton || (visible && Pointer != lastPos);
        if (acts)
            (lastActionTime, lastPos) = (Time.Now, Pointer);
        if (!visible && acts)
            SetCursorVisibility(true, false);
        else if (visible && Time.Now - lastActionTime > ShownFor)
            SetCursorVisibility(false, false);
    }

    /// <summary>The system may have done something to the pointer meanwhile.</summary>
    public void OnFocus()
    {
        if (IsPadPlayed)
            SetCursorVisibility(visible, true);
    }

    public void SetCursorVisibility(bool bVisible, bool force)
    {
        if (visible == bVisible && !force)
            return;
        visible = bVisible;
        Cursor.Visible = bVisible;
        Cursor.Lock = !bVisible ? CursorLock.Locked : Screen.FullScreen ? CursorLock.Confined : CursorLock.Free;
    }
}
