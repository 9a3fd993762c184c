namespace Zelk.Engine;

/// <summary>The gamepad walks from control to control and confirms.</summary>
public sealed partial class UiSystem
{
    const double FirstRepeat = 0.4;
    const double NextRepeat = 0.12;
    const float Pushed = 0.5f;

    int wayHeld;
    double repeatAt;

    void ReadPad()
    {
        var way = Way();
        if (way != wayHeld)
            repeatAt = App.Clock.RealNow + FirstRepeat;
        if (way != 0 && (way != wayHeld || App.Clock.RealNow >= repeatAt))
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

    /// <summary>1 up, 2 down, 3 left, 4 right, 0 none.</summary>
    int Way()
    {
        var x = Stronger(input.Axis(InputAxis.LeftStickX), input.Axis(InputAxis.PadX));
        var y = Stronger(input.Axis(InputAxis.LeftStickY), input.Axis(InputAxis.PadY));
        if (MathF.Max(MathF.Abs(x), MathF.Abs(y)) < Pushed)
            return 0;
        return MathF.Abs(y) >= MathF.Abs(x) ? (y > 0 ? 1 : 2) : x < 0 ? 3 : 4;
    }

    void MoveSelection(int way)
    {
        if (Selected?.Get<Selectable>() is not { } from || !IsOnShow(from.SceneObject))
            return;
        var to = way switch { 1 => from.Up, 2 => from.Down, 3 => from.Left, _ => from.Right };
        if (to == null && from.Push(way is 1 or 4 ? 1 : -1, upright: way < 3))
            return;
        if (to is not { IsActive: true } && !from.OnlyLinks)
            to = FindNearest(from, way);
        if (to is { IsActive: true })
            Select(to.SceneObject);
    }

    static float Stronger(float a, float b) => MathF.Abs(a) > MathF.Abs(b) ? a : b;
}
