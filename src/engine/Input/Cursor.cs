using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>The mouse pointer: whether it shows, how far it goes and what it looks like.</summary>
public sealed class Cursor : Service
{
    CursorLock hold;
    bool visible = true;
    Texture? picture;
    Vector2 hotSpot;

    public static bool Visible
    {
        get => Current.visible;
        set => Current.visible = value;
    }

    public static CursorLock Lock
    {
        get => Current.hold;
        set => Current.hold = value;
    }

    /// <summary>The system draws its own pointer.</summary>
    internal bool IsSystems => visible && hold != CursorLock.Locked && picture == null;

    static Cursor Current => App.Current.Get<Cursor>();

    /// <summary>A picture of one's own, drawn over everything. The hot spot counts from the picture's upper left corner; none gives the system's pointer back.</summary>
    public static void SetPicture(Texture? picture, Vector2 hotSpot = default) => (Current.picture, Current.hotSpot) = (picture, hotSpot);

    /// <summary>Where the pointer stands when the mouse is at a place.</summary>
    internal Vector2 Place(Vector2 mouse)
    {
        var size = App.Host.ScreenSize;
        return hold switch
        {
            CursorLock.Locked => size / 2,
            CursorLock.Confined => Vector2.Clamp(mouse, Vector2.Zero, size - Vector2.One),
            _ => mouse,
        };
    }

    internal void Paint(SKCanvas canvas, int width)
    {
        if (picture == null || !visible || hold == CursorLock.Locked)
            return;
        var screen = App.Host.ScreenSize;
        var scale = width / screen.X;
        var at = Input.Pointer;
        var (left, top) = (at.X - hotSpot.X, screen.Y - at.Y - hotSpot.Y);
        var place = SKRect.Create(left * scale, top * scale, picture.Width * scale, picture.Height * scale);
        canvas.DrawImage(picture.Image, place, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
