/*
 * Lets a stick or the pad move the selection, and the A button submit it. ReadPad reduces both
 * inputs to one step through Way, times the repeats and calls MoveSelection, which tries the
 * control's own link, then Push, then FindNearest. wayHeld and repeatAt carry the held direction
 * from one call to the next.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>The gamepad walks from control to control and confirms.</summary>
public sealed partial class UiSystem
{
    const double FirstRepeat = 0.4;
    const double NextRepeat = 0.12;
    const float Pushed = 0.5f;

    Vector2 wayHeld;
    double repeatAt;

    void ReadPad()
    {
        var way = Way();
        // A direction held from time 0 moves at once, then at about 0.4, 0.52 and 0.64 seconds; a
        // new direction starts over.
        if (way != wayHeld)
            repeatAt = App.Clock.RealNow + FirstRepeat;
        if (way != Vector2.Zero && (way != wayHeld || App.Clock.RealNow >= repeatAt))
        {
            if (way == wayHeld)
                repeatAt = App.Clock.RealNow + NextRepeat;
            ShowsSelection = true;
            MoveSelection(way);
        }
        wayHeld = way;
        if (!input.Down(KeyCode.GamepadA))
            return;
        ShowsSelection = true;
        if (Selected is { } chosen && IsOnShow(chosen))
            Submit();
    }

    /// <summary>One step up, down, to the left or to the right, or none.</summary>
    Vector2 Way()
    {
        var x = Stronger(input.Axis(InputAxis.LeftStickX), input.Axis(InputAxis.PadX));
        var y = Stronger(input.Axis(InputAxis.LeftStickY), input.Axis(InputAxis.PadY));
        if (MathF.Max(MathF.Abs(x), MathF.Abs(y)) < Pushed)
            return Vector2.Zero;
        // A tie goes to the vertical: x 0.7 and y 0.7 give (0, 1), which is up.
        return MathF.Abs(y) >= MathF.Abs(x) ? new Vector2(0, y > 0 ? 1 : -1) : new Vector2(x > 0 ? 1 : -1, 0);
    }

    void MoveSelection(Vector2 way)
    {
        if (Selected?.Get<Selectable>() is not { } from || !IsOnShow(from.SceneObject))
            return;
        var to = way.Y > 0 ? from.Up : way.Y < 0 ? from.Down : way.X < 0 ? from.Left : from.Right;
        // One part of the step is zero, so the sum is 1 or -1. Without a link the control may use
        // the push itself, and the selection stays.
        if (to == null && from.Push((int)(way.X + way.Y), upright: way.Y != 0))
            return;
        if (to is not { IsActive: true } && !from.OnlyLinks)
            to = FindNearest(from, way);
        if (to is { IsActive: true })
            Select(to.SceneObject);
    }

    static float Stronger(float a, float b) => MathF.Abs(a) > MathF.Abs(b) ? a : b;
}
