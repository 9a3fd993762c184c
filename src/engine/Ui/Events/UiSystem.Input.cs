/*
 * Turns the raw state of mouse, fingers and gamepad into calls on PointerWork and into selection
 * moves. BeginInput has to run first, since it fills the fields that everything else reads.
 * ReadInput then handles mouse, fingers, gamepad and released keys in that order. Each pointer is
 * told its position, then what it entered, then whether it is held.
 */
using System.Numerics;

namespace Zelk.Engine;

public sealed partial class UiSystem
{
    readonly List<PointerWork> fingers = [];
    PointerWork main = null!;
    PointerWork right = null!;
    PointerWork middle = null!;
    InputSource input = null!;

    /// <summary>
    /// Null for a finger that has not touched yet; the three mouse pointers exist from BeginInput
    /// on.
    /// </summary>
    public PointerEvent? LastEvent(int pointer) => pointer switch
    {
        PointerEvent.Main => main.Event,
        PointerEvent.RightButton => right.Event,
        PointerEvent.MiddleButton => middle.Event,
        _ => fingers.Find(x => x.Event.Pointer == pointer)?.Event,
    };

    void BeginInput()
    {
        input = App.Get<InputSource>();
        main = new PointerWork(this, new PointerEvent(PointerEvent.Main, 0));
        right = new PointerWork(this, new PointerEvent(PointerEvent.RightButton, 1));
        middle = new PointerWork(this, new PointerEvent(PointerEvent.MiddleButton, 2));
    }

    void ReadInput()
    {
        // The mouse comes before the gamepad: it may switch ShowsSelection off, and a stick pushed
        // in the same pass switches it on again.
        ReadMouse();
        ReadFingers();
        ReadPad();
        TellKeyReleases();
    }

    /// <summary>The mouse hovers all the time; its left button and the first finger are one pointer.</summary>
    void ReadMouse()
    {
        var (down, position) = (IsTouching(PointerEvent.Main), input.Pointer);
        // A pointer that is hidden and held in the middle was put there, and nobody has touched the mouse.
        var moved = main.Event.Position != position && input.PointerStep != Vector2.Zero;
        // Losing the window lets go of everything, which must not count as a click. Whoever plays with a gamepad has left
        // the mouse lying somewhere.
        var isIdle = (ShowsSelection && !moved && !down && input.Wheel == Vector2.Zero && !input.Held(KeyCode.MouseRight) && !input.Held(KeyCode.MouseMiddle))
            || !(input.Hovers || down || main.Event.Down);
        // With no hit, the pointer is over nothing: main.Enter gets null, and a release is told
        // without an object under it.
        var hit = App.Host.Focused && !isIdle ? Hit(position) : null;
        main.Move(position, hit, input.Wheel);
        main.Enter(hit);
        main.Hold(down, hit);
        Button(right, KeyCode.MouseRight, position, hit);
        Button(middle, KeyCode.MouseMiddle, position, hit);
        if (moved || down)
            ShowsSelection = false;
    }

    void Button(PointerWork pointer, KeyCode key, Vector2 position, SceneObject? hit)
    {
        pointer.Move(position, hit, Vector2.Zero);
        // The same mouse has told of entering already.
        pointer.Event.Entered = hit;
        pointer.Hold(input.Held(key), hit);
    }

    void ReadFingers()
    {
        foreach (var touch in input.Touches)
        {
            if (touch.Finger == PointerEvent.Main)
                continue;
            var pointer = fingers.Find(x => x.Event.Pointer == touch.Finger);
            // Entries are not removed after a release, so a finger that comes back with the same
            // number finds its old one.
            if (pointer is null)
                fingers.Add(pointer = new PointerWork(this, new PointerEvent(touch.Finger, 0)));
            var hit = Hit(touch.Position);
            pointer.Move(touch.Position, hit, Vector2.Zero);
            pointer.Enter(hit);
            pointer.Hold(true, hit);
        }
        for (var i = fingers.Count - 1; i >= 0; i--)
        {
            var pointer = fingers[i];
            // Handles just the fingers that were down and are now missing from the touches; those
            // released earlier are passed over.
            if (!pointer.Event.Down || IsTouching(pointer.Event.Pointer))
                continue;
            // The touch is gone, so the last known position decides what the finger was released
            // over.
            pointer.Hold(false, App.Host.Focused ? Hit(pointer.Event.Position) : null);
            pointer.Enter(null);
        }
    }

    bool IsTouching(int finger)
    {
        foreach (var touch in input.Touches)
            if (touch.Finger == finger)
                return true;
        return false;
    }

    void TellKeyReleases()
    {
        // Runs over the keys between None and MouseLeft, both left out, so mouse buttons are not
        // told here.
        for (var key = KeyCode.None + 1; key < KeyCode.MouseLeft; key++)
            if (input.Up(key))
                foreach (var listener in App.Scene.FindAll<IKeyRelease>())
                    if (Alive(listener) && listener is Component { IsActive: true })
                        listener.OnKeyRelease(key);
    }
}
