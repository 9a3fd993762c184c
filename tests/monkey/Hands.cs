/*
 * Turns random numbers into input for the running game. Move picks one kind of action, queues it
 * on the input script and returns a short text for the list of moves; the script plays while
 * frames are run, and Idle tells when it has ended. Places to point at come mostly from Target,
 * which prefers controls and things to blank spots. The choices draw from the Random passed in, so
 * a draw added, dropped or moved changes what a seed plays from there on. An App must be current
 * at construction, since the script comes from its input source.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.RandomPlay;

/// <summary>Keys, mouse, gamepad and fingers. Most of the time they go for something that can be used.</summary>
sealed class Hands(Random random)
{
    /// <summary>
    /// This list and the next rest on the numeric order of KeyCode: GamepadA and up count as the
    /// pad, and what lies between None and MouseLeft as the keyboard.
    /// </summary>
    static readonly KeyCode[] Pad = [.. Enum.GetValues<KeyCode>().Where(x => x >= KeyCode.GamepadA)];

    static readonly KeyCode[] Keys = [.. Enum.GetValues<KeyCode>().Where(x => x is > KeyCode.None and < KeyCode.MouseLeft)];

    static readonly InputAxis[] Sticks = [InputAxis.LeftStickX, InputAxis.LeftStickY, InputAxis.RightStickX, InputAxis.RightStickY, InputAxis.PadX, InputAxis.PadY];

    readonly InputScript script = App.Current.Get<InputSource>().Play();
    /// <summary>
    /// Filled anew by each call of Middle, so nothing in it may be relied on afterwards.
    /// </summary>
    readonly Vector3[] corners = new Vector3[4];

    public bool Idle => script.Ended;

    public void Play(Action<InputScript> play) => play(script);

    /// <summary>Begins something, and tells what.</summary>
    public string Move()
    {
        // One draw from 0 to 99 goes down the arms. While goods are shown, 0 to 59 sorts, and
        // Click, Drag and Rest are out of reach here. Otherwise 4 in 100 open the bag, 36 click,
        // 10 drag, 6 rest and 16 take a random action.
        var move = random.Next(100) switch
        {
            < 60 when HoldsGoods => Sort(),
            < 4 => Tap(InputManager.Action.Inventory),
            < 40 => Click(),
            < 50 => Drag(),
            < 56 => Rest(),
            < 72 => Action(),
            < 76 => Several(),
            < 82 => Key(),
            < 89 => Button(),
            < 93 => Push(),
            < 97 => Fingers(),
            _ => Turn(),
        };
        // The pause is queued in the script too, so Idle stays false until it is over and the game
        // has time to answer the move.
        script.Wait(random.Next(3, 40));
        return move;
    }

    static bool HoldsGoods => Game.World is { } world && (world.HUD.Inventory.IsShown || world.HUD.Barter.IsShown);

    /// <summary>Moves things from here to there.</summary>
    string Sort()
    {
        var scene = App.Current.Scene;
        InventorySlot[] full = [.. scene.FindAll<InventorySlot>().Where(x => x.HasItem())];
        if (full.Length == 0)
            return Click();
        var slot = full[random.Next(full.Length)];
        if (random.Next(3) == 0)
        {
            script.Click(Middle(slot)).Wait(2).Tap(KeyCode.MouseLeft);
            return $"twice on {NameOf(slot)}";
        }
        // Full slots are targets as well, so things get dropped on one another, or back on their
        // own slot. As slot itself is in the list, it can't be empty.
        Component[] places = [.. scene.FindAll<InventoryDropZone>(), .. full];
        var place = places[random.Next(places.Length)];
        script.Drag(Middle(slot), Middle(place), random.Next(4, 30));
        return $"drag {NameOf(slot)} to {NameOf(place)}";
    }

    string Click()
    {
        var (at, what) = Target();
        var button = random.Next(8) == 0 ? KeyCode.MouseRight : KeyCode.MouseLeft;
        script.Click(at, button);
        if (random.Next(4) == 0)
            script.Wait(2).Tap(button);
        return $"{button} on {what}";
    }

    string Drag()
    {
        var ((from, what), (to, where)) = (Target(), Target());
        script.Drag(from, to, random.Next(4, 30));
        return $"drag {what} to {where}";
    }

    /// <summary>A long press asks what can be done.</summary>
    string Rest()
    {
        var (at, what) = Target();
        var button = random.Next(2) == 0 ? KeyCode.MouseRight : KeyCode.MouseLeft;
        script.MoveTo(at).Press(button).Wait(random.Next(30, 70));
        // Half of the time the pointer wanders off before the button is let go, so the release can
        // land on something that the press brought up.
        if (random.Next(2) == 0)
            script.MoveTo(at + new Vector2(random.Next(-120, 120), random.Next(-120, 120)));
        script.Release(button);
        return $"{button} rests on {what}";
    }

    /// <summary>
    /// Next leaves out its upper bound, so MAX itself is never drawn.
    /// </summary>
    string Action() => Tap((InputManager.Action)random.Next((int)InputManager.Action.MAX));

    /// <summary>Whoever leans on the keyboard presses some of them in the same frame.</summary>
    string Several()
    {
        // Two to four separate draws, so the same key can come up twice and is then released
        // twice.
        KeyCode[] keys = [.. Enumerable.Range(0, random.Next(2, 5)).Select(_ => InputManager.GetCode((InputManager.Action)random.Next((int)InputManager.Action.MAX)))];
        script.Press(keys).Wait(random.Next(1, 8));
        foreach (var key in keys)
            script.Release(key);
        return string.Join(" with ", keys);
    }

    string Tap(InputManager.Action action)
    {
        var key = InputManager.GetCode(action);
        script.Press(key).Wait(random.Next(1, 20)).Release(key);
        return $"{action}";
    }

    string Key()
    {
        var key = Keys[random.Next(Keys.Length)];
        // The typed character is drawn apart from the key, and the returned text names only the
        // key.
        script.Type($"{(char)random.Next('0', 'z')}").Tap(key);
        return $"{key}";
    }

    string Button()
    {
        var key = Pad[random.Next(Pad.Length)];
        script.Press(key).Wait(random.Next(1, 40)).Release(key);
        return $"{key}";
    }

    string Push()
    {
        var (stick, value) = (Sticks[random.Next(Sticks.Length)], random.Next(2) == 0 ? 1 : -1);
        // The last push, to 0, lets go of the stick; without it the tilt would last into the moves
        // that follow.
        script.Push(stick, value).Wait(random.Next(5, 60)).Push(stick, 0);
        return $"{stick} {value}";
    }

    string Fingers()
    {
        var (at, what) = Target();
        var (other, way) = (at + new Vector2(random.Next(-200, 200), random.Next(-200, 200)), new Vector2(random.Next(-12, 12), random.Next(-12, 12)));
        var both = random.Next(2) == 0;
        // Each pass puts the fingers one step further, and the second one goes the opposite way:
        // with a way of (5, 0) the first moves 5 to the right and the second 5 to the left.
        for (var i = random.Next(3, 30); i > 0; i--, at += way, other -= way)
            if (both)
                script.Touch(new TouchPoint(1, at), new TouchPoint(2, other));
            else
                script.Touch(new TouchPoint(1, at));
        return $"{(both ? "two fingers" : "a finger")} on {what}";
    }

    string Turn()
    {
        var notches = random.Next(-3, 4);
        script.Turn(notches);
        return $"wheel {notches}";
    }

    (Vector2 At, string What) Target()
    {
        var size = App.Current.Host.ScreenSize;
        // A guard that finds nothing lets the draw fall to the next arm. With controls and things
        // about, they get 60 and 30 in 100 and blank spots 10; without any control, things get 90.
        return random.Next(10) switch
        {
            < 6 when FindControl() is { } control => control,
            < 9 when FindThing(size) is { } thing => thing,
            _ => (new Vector2(random.Next((int)size.X), random.Next((int)size.Y)), "nothing"),
        };
    }

    (Vector2 At, string What)? FindControl()
    {
        // Cells with something in them are worth more than all buttons around.
        var full = random.Next(2) == 0 ? App.Current.Scene.FindAll<InventorySlot>().Where(x => x.HasItem()).ToArray() : [];
        Component[] all = full.Length > 0 ? full : [.. Selectable.All.Where(IsSeen)];
        if (all.Length == 0)
            return null;
        var found = all[random.Next(all.Length)];
        return (Middle(found), NameOf(found));
    }

    static bool IsSeen(Component shown)
    {
        // A switched-off canvas anywhere above hides the control, so the walk goes all the way up.
        for (var at = shown.SceneObject; at != null; at = at.Parent)
            if (at.Get<Canvas>().Exists(out var canvas) && !canvas.Enabled)
                return false;
        return true;
    }

    /// <summary>
    /// A filled slot goes by what lies in it, which says more in a report than the name of the
    /// cell.
    /// </summary>
    static string NameOf(Component shown) => shown is InventorySlot { Item.Prototype: { } proto } ? proto.Name : shown.Name;

    Vector2 Middle(Component shown)
    {
        if (RectNode.Of(shown.SceneObject) is not { } rect)
            return Vector2.Zero;
        rect.GetCorners(corners);
        // The middle of two opposite corners is the centre: (100, 50) and (180, 90) give (140,
        // 70).
        var middle = (corners[0] + corners[2]) / 2;
        return new Vector2(middle.X, middle.Y);
    }

    (Vector2 At, string What)? FindThing(Vector2 size)
    {
        if (Camera.Main is not { } camera || camera == null)
            return null;
        var seen = new List<(Vector2 At, string Name)>();
        foreach (var thing in App.Current.Scene.FindAll<EntityComponent>())
        {
            // Aims half a unit above the thing's position. Z must be above 0, as a point behind
            // the camera can also fall within the screen's width and height.
            var at = camera.WorldToScreen(thing.Position + (Vector3.UnitY / 2));
            if (at.Z > 0 && at.X > 0 && at.Y > 0 && at.X < size.X && at.Y < size.Y)
                seen.Add((new Vector2(at.X, at.Y), thing.Name));
        }
        if (seen.Count == 0)
            return null;
        // The player stands in the middle, and what is near can be reached.
        return random.Next(2) == 0 ? seen[random.Next(seen.Count)] : seen.Where(x => x.Name != "Player").DefaultIfEmpty(seen[0]).MinBy(x => Vector2.Distance(x.At, size / 2));
    }
}
