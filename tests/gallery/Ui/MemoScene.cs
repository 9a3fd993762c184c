/*
 * Opens a long note in the camp, turns it to its last pages and back, then closes it with a click
 * outside. Build starts Read, which shows the note after a short delay. Check first runs enough
 * frames to get past that delay, since it reads the page count and labels straight from the open
 * window.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A long note lies open like a notebook. Its pages are turned two at a time, and a click beside it puts it away.</summary>
public sealed class MemoScene() : CampView(17, interfaceToo: true)
{
    static MemoHUD Memo => Game.World.HUD.Memo;

    public override void Build()
    {
        base.Build();
        Game.World.StartRoutine(Read());
    }

    public override void Check()
    {
        App.Current.RunFrames(40);
        var pages = Memo.PagesCount;
        Assert.InRange(pages, 3, 9);
        Assert.Equal($"1/{pages}", Shown("CountB"));
        var left = Memo.SceneObject.Find("Notebook/TextA")!.Get<Label>()!;
        // The text has to fill at least half of the left page without running over its edge.
        Assert.InRange(left.PreferredHeight, left.Rect.Size.Y / 2, left.Rect.Size.Y);
        // Nine turns are more than nine pages need, so the count must stop at the last pair. It
        // names the pair's left page: 4 pages give 3 / 2 * 2 + 1 = 3, and 5 give 5.
        for (var turns = 0; turns < 9; turns++)
            Press("Notebook/Next");
        Assert.Equal($"{((pages - 1) / 2 * 2) + 1}/{pages}", Shown("CountB"));
        Press("Notebook/Prev");
        Assert.Equal($"{((pages - 1) / 2 * 2) - 1}/{pages}", Shown("CountB"));
        Page.Play().Click(new Vector2(20, 20)).Run();
        App.Current.RunFrames(3);
        Assert.Equal((false, false, false), (Memo.IsShown, Memo.InMemo, Game.World.HUD.IsBlurEnabled));
    }

    static string Shown(string label) => Memo.SceneObject.Find("Notebook/" + label)!.Get<Label>()!.Text;

    static void Press(string button) => Page.Play().Click(Page.Middle(Memo.SceneObject.Find(button)!)).Wait(2).Run();

    static IEnumerator<Wait> Read()
    {
        yield return Wait.Seconds(0.3f);
        Game.World.PlayState(App.Current.Assets.Load<MemoProto>("Entities/Memo/Memo_Slip")!.note.Get(), Game.World.SceneObject);
    }
}
