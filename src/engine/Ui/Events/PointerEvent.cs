using System.Numerics;

namespace Zelk.Engine;

/// <summary>What a pointer does. One lives as long as its pointer, so a gesture can be followed and redirected.</summary>
public sealed class PointerEvent : UiEvent
{
    /// <summary>The left mouse button and the first touch; more touches count up.</summary>
    public const int Main = 0;

    public const int RightButton = -2;
    public const int MiddleButton = -3;

    SceneObject? pressed;

    public PointerEvent(int pointer, int button) => (Pointer, Button) = (pointer, button);

    public int Pointer { get; }

    /// <summary>0 left or touch, 1 right, 2 middle.</summary>
    public int Button { get; }

    /// <summary>In screen pixels, origin lower left.</summary>
    public Vector2 Position { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>The movement since the last frame.</summary>
    public Vector2 Step { get; set; }

    /// <summary>The wheel's movement in notches, up positive.</summary>
    public Vector2 Wheel { get; set; }

    /// <summary>True from the begin of a drag to its end; a click that ends a drag still sees it.</summary>
    public bool Dragging { get; set; }

    /// <summary>Off lets a drag begin at the first movement. Set it at the potential drag.</summary>
    public bool UseDragThreshold { get; set; } = true;

    /// <summary>The object that took the press and gets the release. Writing it redirects both, and the click.</summary>
    public SceneObject? Pressed
    {
        get => pressed == null ? null : pressed;
        set => (pressed, ClickTaker) = (value, value);
    }

    /// <summary>The object that gets the rest of a drag.</summary>
    public SceneObject? Dragged { get; set; }

    /// <summary>The object under the pointer.</summary>
    public SceneObject? Entered { get; set; }

    internal SceneObject? ClickTaker { get; set; }

    internal bool Down { get; set; }

    internal void TakePress(SceneObject? taker, SceneObject? clickTaker) => (pressed, ClickTaker) = (taker, clickTaker);
}
