/*
 * Holds the left mouse button on a trader until the context menu opens, then checks what letting
 * go and clicking elsewhere do. Build sets up the yard and starts Look on the player, but that
 * routine moves on only as frames pass, so Check runs 80 of them before it reads the menu. Look
 * ends with the pointer over the "Look" entry and the button still down, and Check takes over from
 * there by releasing it.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A press that rests on somebody opens a ring of what can be done. It ends on the entry that is wanted.</summary>
public sealed class RingScene : GalleryScene
{
    CharacterComponent player = null!;
    CharacterComponent trader = null!;

    static ContextMenuHUD Menu => Game.World.HUD.ContextMenu;

    public override int PictureFrames => 80;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 17, -5), new Vector3(11, 0, 9), 38);
        Cast.OpenWorld();
        player = Cast.Enter("Woman", "Player", new Vector3(7, 0, 9), 90);
        trader = Cast.Enter("Man", "Stray", new Vector3(13, 0, 11));
        GlobalEvents.PerformEvent(new LevelLoaded("Yard", ""));
        player.StartRoutine(Look());
    }

    public override void Check()
    {
        App.Current.RunFrames(80);
        Assert.Equal((true, 3), (Menu.IsShown, Menu.SceneObject.GetAllInChildren<UMenuBtnHUD>().Count));
        var before = Game.World.HUD.Log.Lines.Count;
        // Letting go over an entry chooses it: the ring closes and the log grows by exactly one
        // line, so the count has to be taken first.
        Page.Play().Release(KeyCode.MouseLeft).Wait(2).Run();
        Assert.False(Menu.IsShown);
        Assert.Equal(before + 1, Game.World.HUD.Log.Lines.Count);
        // Opposite corners are the hardest places: a ring centred on either would cross two edges
        // of the screen unless it is moved inwards.
        foreach (var corner in new[] { Vector2.Zero, Screen.Size })
            StaysOnScreen(corner);
    }

    /// <summary>A click beside the ring closes it.</summary>
    static void StaysOnScreen(Vector2 place)
    {
        // The callback fails the test, so the click below must close the ring without choosing
        // even the default entry.
        Menu.Show(new() { Mask = ContextMenuHUD.MenuType.Dialog | ContextMenuHUD.MenuType.Info, DefaultSelect = ContextMenuHUD.MenuType.Dialog }, _ => Assert.Fail("Nothing was chosen."), place, 0, true);
        App.Current.RunFrames(20);
        var corners = new Vector3[4];
        foreach (var part in Menu.SceneObject.GetAllInChildren<RingPart>())
        {
            part.Rect.GetCorners(corners);
            Assert.All(corners, x => Assert.True(x.X >= 0 && x.Y >= 0 && x.X <= Screen.Size.X && x.Y <= Screen.Size.Y));
        }
        // The middle of the screen lies clear of a ring opened in a corner, so this click lands
        // beside it.
        Page.Play().Click(Screen.Size / 2).Run();
        Assert.False(Menu.IsShown);
    }

    IEnumerator<Wait> Look()
    {
        yield return Wait.Seconds(0.3f);
        var at = Camera.Main!.WorldToScreen(trader.Position + Vector3.UnitY);
        var place = new Vector2(at.X, at.Y);
        // There is no Run here, because the routine is itself carried by running frames; the press
        // goes on while the routine yields.
        Page.Play().MoveTo(place).Press(KeyCode.MouseLeft).Wait(1000);
        yield return Wait.Until(() => Menu.IsShown);
        yield return Wait.NextFrame;
        Page.Play().MoveTo(place, 1).MoveTo(Page.Middle(Menu.SceneObject.FindDeep("Look")!)).Wait(1000);
    }
}
