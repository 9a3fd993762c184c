using Raylib_cs;

namespace Zelk.Engine;

/// <summary>Makes the window's pointer what the game wants it to be.</summary>
sealed class WindowCursor : Service
{
    bool locked;
    bool hidden;

    public override void Dispose() => Apply(lockIt: false, hideIt: false);

    protected override void OnBegin() => App.Frame.Add(FramePhase.Input, Follow);

    void Follow()
    {
        var focused = App.Host.Focused;
        // In other programs' windows the pointer is theirs.
        Apply(focused && Cursor.Lock == CursorLock.Locked, focused && !App.Get<Cursor>().IsSystems);
        if (focused && Cursor.Lock == CursorLock.Confined && !Raylib.IsCursorOnScreen())
            Raylib.SetMousePosition(
                Math.Clamp(Raylib.GetMouseX(), 1, Raylib.GetScreenWidth() - 2),
                Math.Clamp(Raylib.GetMouseY(), 1, Raylib.GetScreenHeight() - 2));
    }

    void Apply(bool lockIt, bool hideIt)
    {
        if (locked != lockIt)
        {
            if (lockIt)
                Raylib.DisableCursor();
            else
                Raylib.EnableCursor();
            App.Get<InputSource>().Jump();
            // Both change what is shown as well.
            (locked, hidden) = (lockIt, lockIt);
        }
        if (locked || hidden == hideIt)
            return;
        hidden = hideIt;
        if (hideIt)
            Raylib.HideCursor();
        else
            Raylib.ShowCursor();
    }
}
