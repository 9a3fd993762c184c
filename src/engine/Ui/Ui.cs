using System.Numerics;

namespace Zelk.Engine;

/// <summary>The running application's interface.</summary>
public static class Ui
{
    /// <summary>The object that keys and the gamepad act on.</summary>
    public static SceneObject? Selected
    {
        get => System.Selected;
        set => System.Select(value);
    }

    /// <summary>Whether the selected control looks it: only for players with a gamepad in their hands.</summary>
    public static bool ShowsSelection
    {
        get => System.ShowsSelection;
        set => System.ShowsSelection = value;
    }

    public static Theme Theme => System.Theme;

    internal static UiSystem System => App.Current.Get<UiSystem>();

    /// <summary>The last event of a pointer, or none.</summary>
    public static PointerEvent? LastEvent(int pointer) => System.LastEvent(pointer);

    /// <summary>All graphics at a screen point that catch the pointer, the topmost first.</summary>
    public static void HitAll(Vector2 screen, List<SceneObject> found) => System.HitAll(screen, found);

    /// <summary>The topmost one, or none.</summary>
    public static SceneObject? Hit(Vector2 screen) => System.Hit(screen);

    /// <summary>Draws the canvases that pass the filter (all, when none) into a cleared target, as large as the screen or smaller.</summary>
    public static void Draw(RenderTarget target, Func<Canvas, bool>? filter = null)
    {
        var system = System;
        Graphics.Paint(target, canvas =>
        {
            canvas.Clear();
            system.Draw(canvas, target.Width, target.Height, filter ?? (_ => true));
        });
    }
}
