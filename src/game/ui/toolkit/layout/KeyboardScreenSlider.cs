/*
 * Watches the keyboard's height after each step and moves its own panel only when the keyboard
 * comes or goes. GetScreenRect measures the panel in pixels to find how much of it would be
 * covered.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Lifts a panel above the keyboard on the screen while that is up.</summary>
public sealed class KeyboardScreenSlider : Component
{
    [NonSerialized]
    readonly Vector3[] corners = new Vector3[4];

    [NonSerialized]
    RectNode _targetScreen = null!;

    [NonSerialized]
    Vector2 _anchoredPosition;

    [NonSerialized]
    bool _isScreenAlignedWithKeyboard;

    /// <summary>x, y, width and height in pixels, y from the top of the screen.</summary>
    public static Vector4 GetScreenRect(Vector3[] corners, RectNode rect)
    {
        rect.GetCorners(corners);
        var (low, high) = (corners[0], corners[0]);
        for (var i = 0; i < corners.Length; i++)
        {
            // Depth is dropped, and the least and greatest of the corners give the bounds even if
            // the panel is turned.
            corners[i].Z = 0;
            (low, high) = (Vector3.Min(low, corners[i]), Vector3.Max(high, corners[i]));
        }
        return new Vector4(low.X, Screen.Height - high.Y, high.X - low.X, high.Y - low.Y);
    }

    protected override void OnStart()
    {
        _targetScreen = Get<RectNode>()!;
        // Read once, as the place to return to when the keyboard goes.
        _anchoredPosition = _targetScreen.AnchoredPosition;
    }

    protected override void OnAfterStep()
    {
        var keyboard = Screen.KeyboardHeight;
        // Nothing happens while the state is unchanged, so a panel already lifted isn't measured
        // and moved again.
        if (keyboard > 0 == _isScreenAlignedWithKeyboard)
            return;
        _isScreenAlignedWithKeyboard = keyboard > 0;
        if (!_isScreenAlignedWithKeyboard)
        {
            _targetScreen.AnchoredPosition = _anchoredPosition;
            return;
        }
        var panel = GetScreenRect(corners, _targetScreen);
        // Y plus W is the panel's lower edge from the top. On a screen 1000 high with a keyboard
        // of 400, an edge at 700 leaves -100, and the panel goes to a y of 100.
        var room = Screen.Height - keyboard - (panel.Y + panel.W);
        if (room < 0)
            _targetScreen.AnchoredPosition = new Vector2(0, -room);
    }
}
