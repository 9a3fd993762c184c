/*
 * Shows keys, wheel turns and gestures as lines of text, and checks them by replaying a script and
 * comparing the whole list. Build sets up the labels and the gestures and adds a Watcher, which
 * asks for each key in every step. The Watcher and the gestures both report through Tell, so told
 * holds everything in order of arrival.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Press, tap, drag and type anything: it says what arrived. F1 to F3 hold the pointer, F4 takes its picture away.</summary>
public sealed class InputScene : GalleryScene
{
    const int Lines = 12;

    readonly List<string> told = [];
    Label list = null!;
    Label state = null!;

    public override void Build()
    {
        var page = new Page();
        page.Text("Press keys, click, tap twice, hold, drag, turn the wheel.", 60, 30, 900, 30).FontSize = 20;
        page.Text("F1: free pointer. F2: confined to the window. F3: locked. F4: the system's own.", 60, 66, 900);
        state = page.Text("", 60, 110, 900);
        list = page.Text("", 60, 150, 900, 500, Anchor.TopLeft);
        page.Root.Add<Watcher>().Scene = this;

        Cursor.SetPicture(Arrow());

        // Made first because the single tap refers to it: one tap is told only after the double
        // tap has failed.
        var twice = new TapGesture { Taps = 2, TogetherWithAny = true, Updated = _ => Tell("two taps") };
        Gestures.Add(twice);
        Gestures.Add(new TapGesture { MustFailFirst = twice, TogetherWithAny = true, Updated = _ => Tell("one tap") });
        Gestures.Add(new LongPressGesture { TogetherWithAny = true, Updated = x => Tell(x.State, "long press") });
        Gestures.Add(new SwipeGesture { TogetherWithAny = true, Updated = x => Tell(x.State, "swipe") });
    }

    public override void Check()
    {
        var middle = new Vector2(640, 300);
        var input = Page.Play();
        // The wait of 40 lets the double tap run out, which gives "one tap". The next two clicks
        // are only 3 apart and give "two taps" alone.
        input.Click(middle).Wait(40).Click(middle).Wait(3).Click(middle).Wait(40);
        input.Drag(middle, middle + new Vector2(200, 0)).Tap(KeyCode.F5).Turn(-1).Tap(KeyCode.F3).Run();
        Assert.Equal(
            ["MouseLeft", "one tap", "MouseLeft", "MouseLeft", "two taps", "MouseLeft", "swipe Began", "swipe Ended", "F5", "wheel -1", "F3"],
            told);
        Assert.Equal(CursorLock.Locked, Cursor.Lock);
        // Locking puts the pointer into the middle of the window, away from (840, 300), where the
        // drag ended.
        Assert.Equal(new Vector2(640, 360), Engine.Input.Pointer);
    }

    void Tell(GestureState change, string what)
    {
        // Steps between the beginning and the end of a gesture are left out, or one swipe would
        // fill the list.
        if (change != GestureState.Executing)
            Tell($"{what} {change}");
    }

    void Tell(string what)
    {
        // Keeps every line for Check; only the label is cut to the last twelve.
        told.Add(what);
        list.Text = string.Join('\n', told.TakeLast(Lines));
    }

    static Texture Arrow()
    {
        const int Size = 28;
        var picture = new Texture(Size, Size);
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                var (fromLeft, fromTop) = (x, Size - 1 - y);
                // Distances to the slanted right edge and to the lower edge; a negative one lies
                // outside. At 3 from the left and 10 from the top they are 4.2 and 11.65, so the
                // pixel is filled; at 1 from the left it belongs to the rim.
                var (right, bottom) = ((fromTop * 0.72f) - fromLeft, 23 - fromTop - (fromLeft * 0.45f));
                var inside = right >= 0 && bottom >= 0;
                var rim = fromLeft < 2 || right < 2 || bottom < 2;
                picture[x, y] = inside ? Color.Hex(rim ? "#20241d" : "#f0a83c") : new Color(0, 0, 0, 0);
            }
        return picture;
    }

    sealed class Watcher : Component
    {
        static readonly KeyCode[] Keys = Enum.GetValues<KeyCode>();

        public InputScene Scene { get; set; } = null!;

        protected override void OnStep()
        {
            foreach (var key in Keys)
                if (Engine.Input.Down(key))
                    Choose(key);
            if (Engine.Input.Wheel.Y != 0)
                Scene.Tell($"wheel {Engine.Input.Wheel.Y}");
            Scene.state.Text = $"Pointer {Engine.Input.Pointer.X:0}, {Engine.Input.Pointer.Y:0}. Touches: {Engine.Input.Touches.Count}. {Cursor.Lock}.";
        }

        void Choose(KeyCode key)
        {
            Scene.Tell(key.ToString());
            // The outer test keeps other keys from freeing the pointer, since the last case of the
            // switch takes whatever is left.
            if (key is KeyCode.F1 or KeyCode.F2 or KeyCode.F3)
                Cursor.Lock = key switch { KeyCode.F2 => CursorLock.Confined, KeyCode.F3 => CursorLock.Locked, _ => CursorLock.Free };
            if (key == KeyCode.F4)
                Cursor.SetPicture(null);
        }
    }
}
