/*
 * Plays the game by scripted touches, for tests that need a finger. Find looks up a control by its
 * path, Place measures it on the screen, and the gestures queue touch points on a script from Play
 * and run it. Only Tap on a SceneObject checks that the control is high enough and uncovered; the
 * other gestures touch the point they are given. Tap on a SceneObject and Look first call Listen,
 * which clears lessons by tapping a bare point, so the calls don't go round in a circle.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Content.Tests;

/// <summary>Plays with one finger, and only on what it finds: large enough, in sight, and under nothing else.</summary>
sealed class Finger(App app)
{
    /// <summary>What a finger can be sure to hit: a tenth of the screen.</summary>
    public const float Least = 72;

    const float LeastLetters = 16;
    const int Settling = 20;
    const double Patience = 2;

    readonly Vector3[] corners = new Vector3[4];

    /// <summary>What may still be fading in.</summary>
    public SceneObject Find(string path)
    {
        // The outcome of the wait is not used: Seek runs once more and decides between a result
        // and the exception.
        app.RunUntil(() => Seek(path) is not null, Patience);
        return Seek(path) ?? throw new InvalidOperationException($"there is no '{path}' on the screen");
    }

    SceneObject? Seek(string path)
    {
        // Only the first slash splits. For A/B/C, each visible A in the scene is asked for B/C,
        // and the first active match wins. Visibility is tested on A, while the found child need
        // only be active.
        var parts = path.Split('/', 2);
        return app.Scene.FindAll<RectNode>().Where(x => x.SceneObject.Name == parts[0] && IsSeen(x.SceneObject))
            .Select(x => parts.Length == 1 ? x.SceneObject : x.SceneObject.Find(parts[1])).FirstOrDefault(x => x is { ActiveInHierarchy: true });
    }

    public void Tap(string path) => Tap(Find(path));

    public void Tap(SceneObject control)
    {
        Listen();
        var (at, size) = Place(control);
        // Half a pixel is allowed for rounding, so 71.5 passes.
        Assert.True(size.Y >= Least - 0.5f, $"{PathOf(control)} is only {size.Y:0} pixels high");
        // Waits for whatever covers the control to go away; the message is built after the wait
        // and names what is still there.
        Assert.True(app.RunUntil(() => Takes(control, at), Patience), $"{PathOf(control)} can't be tapped at {at}: {PathOf(Ui.Hit(at))} is in the way");
        Tap(at);
    }

    public void Tap(Vector2 at) => Hold(at, 3);

    public void TapTwice(SceneObject control)
    {
        var at = Place(control).Middle;
        // Two frames down, two up, two down. Two calls of Tap would put the 20 frames of Settling
        // between the touches.
        Play().Touch(Point(at)).Touch(Point(at)).Wait(2).Touch(Point(at)).Touch(Point(at)).Wait(Settling).Run();
    }

    public void Hold(Vector2 at, int frames)
    {
        var script = Play();
        for (var i = 0; i < frames; i++)
            script.Touch(Point(at));
        script.Wait(Settling).Run();
    }

    /// <summary>What the screen tells about a thing while a finger rests on it.</summary>
    public string Ask(string path, string answer)
    {
        const int Frames = 30;
        var at = Place(Find(path)).Middle;
        // One touch more is queued than frames are run, 31 against 30, so the finger still rests
        // there when the answer is read. An answer that isn't in sight gives an empty text.
        var script = Play();
        for (var i = 0; i <= Frames; i++)
            script.Touch(Point(at));
        app.RunFrames(Frames);
        var told = Seek(answer)?.Get<Label>()?.Text ?? "";
        script.Wait(Settling).Run();
        return told;
    }

    /// <summary>On the keyboard that the phone shows.</summary>
    public void Type(string text) => Play().Type(text).Wait(2).Run();

    /// <summary>Rests until a ring of choices opens, and slides to one of them.</summary>
    public void Choose(Vector2 at, string entry)
    {
        const int Rest = 60;
        // As in Ask, the spare touch keeps the finger down while the ring is checked and the entry
        // is looked up, for lifting it would end the gesture.
        var script = Play();
        for (var i = 0; i <= Rest; i++)
            script.Touch(Point(at));
        app.RunFrames(Rest);
        Look("ring");
        var (to, _) = Place(Find(entry));
        for (var i = 1; i <= 12; i++)
            script.Touch(Point(Vector2.Lerp(at, to, i / 12f)));
        script.Touch(Point(to));
        script.Wait(Settling).Run();
    }

    /// <summary>Rests on something first, and takes it along.</summary>
    public void Carry(SceneObject from, SceneObject to) => Swipe(Place(from).Middle, Place(to).Middle, 30);

    public void Swipe(Vector2 from, Vector2 to, int rest = 1)
    {
        // The finger stays at the start for rest frames, slides in twelve equal steps and touches
        // the goal once more before it lifts. Carry rests for 30 frames, so that the thing is
        // picked up before it moves.
        var script = Play();
        for (var i = 0; i < rest; i++)
            script.Touch(Point(from));
        for (var i = 1; i <= 12; i++)
            script.Touch(Point(Vector2.Lerp(from, to, i / 12f)));
        script.Touch(Point(to)).Wait(Settling).Run();
    }

    /// <summary>Taps through whatever the tutorial has to say. Lessons come when they like.</summary>
    public void Listen()
    {
        const int Most = 200;
        var lesson = Game.World.HUD.TutorialOverlay;
        // Goes on while a lesson is shown, or while something of its overlay still lies under the
        // middle of the screen. Most keeps a lesson that never closes from looping forever.
        for (var i = 0; i < Most && (lesson.IsShown || Ui.Hit(Screen.Size / 2) is { } hit && hit.IsBelow(lesson.SceneObject)); i++)
            Tap(Screen.Size / 2);
        Assert.False(lesson.IsShown, "the lesson has no end");
    }

    /// <summary>All that could be tapped now is high enough, and every text can be read and keeps to its place.</summary>
    public void Look(string screen)
    {
        Listen();
        // Faults are gathered, not thrown one by one, so a single run reports all that is wrong
        // with a screen.
        var faults = new List<string>();
        foreach (var control in app.Scene.FindAll<Selectable>())
        {
            var (at, size) = Place(control.SceneObject);
            // A low control counts only if a finger could use it now: enabled, in sight and
            // uncovered at its middle.
            if (control.Interactable && size.Y < Least - 0.5f && IsSeen(control.SceneObject) && Takes(control.SceneObject, at))
                faults.Add($"{PathOf(control.SceneObject)} is only {size.Y:0} pixels high");
        }
        foreach (var label in app.Scene.FindAll<Label>())
        {
            if (!label.Enabled || label.Text.Length == 0 || !IsSeen(label.SceneObject))
                continue;
            // Size on the screen is the font size times the scale of all parents: 20 units at a
            // scale of 0.75 make 15 pixels, which is a fault.
            if (label.FontSize * ScaleOf(label.SceneObject) is var letters && letters < LeastLetters - 0.1f)
                faults.Add($"'{label.Text}' in {PathOf(label.SceneObject)} has letters of {letters:0.0} pixels");
            // Wrapped texts and tables may exceed their width, and a label without width sets no
            // limit. With 100 units of room, 104 pass and 105 don't.
            if (!label.Wrap && !label.Table && label.Rect.Size.X is > 0 and var room && label.PreferredWidth > room + 4)
                faults.Add($"'{label.Text}' in {PathOf(label.SceneObject)} is {label.PreferredWidth:0} units wide and has {room:0}");
        }
        Assert.True(faults.Count == 0, $"{screen}:\n{string.Join("\n", faults.Distinct())}");
    }

    public (Vector2 Middle, Vector2 Size) Place(SceneObject shown)
    {
        // Corners 0 and 2 are used as opposite ones. The shared array is overwritten by each call,
        // but the result holds values of its own.
        RectNode.Of(shown)!.GetCorners(corners);
        var (low, high) = (new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
        return ((low + high) / 2, high - low);
    }

    InputScript Play() => app.Get<InputSource>().Play();

    static TouchPoint Point(Vector2 at) => new(0, at);

    /// <summary>
    /// A hit on a child counts too, such as the text on a button.
    /// </summary>
    static bool Takes(SceneObject control, Vector2 at) => Ui.Hit(at) is { } hit && (ReferenceEquals(hit, control) || hit.IsBelow(control));

    /// <summary>
    /// Leaves out the topmost object: C below B below the root gives B/C.
    /// </summary>
    static string PathOf(SceneObject? shown) => shown is null ? "nothing" : shown.Parent is { Parent: not null } parent ? PathOf(parent) + "/" + shown.Name : shown.Name;

    static float ScaleOf(SceneObject shown)
    {
        var scale = 1f;
        for (var at = shown; at != null; at = at.Parent)
            scale *= at.LocalScale.Y;
        return scale;
    }

    /// <summary>On a canvas that is drawn on the screen, and not faded.</summary>
    static bool IsSeen(SceneObject shown)
    {
        // One hidden parent is enough to hide a thing, and without any canvas above it nothing is
        // seen. Only an alpha of exactly 0 counts as faded, so what is half faded in passes.
        var canvas = false;
        for (var at = shown; at != null; at = at.Parent)
        {
            if (!at.Active || at.Get<UiGroup>() is { Alpha: 0 } || at.Get<Canvas>() is { Enabled: false } or { Mode: CanvasMode.World })
                return false;
            canvas |= at.Get<Canvas>() != null;
        }
        return canvas;
    }
}
