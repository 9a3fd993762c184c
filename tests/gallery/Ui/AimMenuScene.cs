/*
 * Opens the menu of body parts on a canvas of its own. Build's routine shows it over the stray,
 * and Check picks a part, then opens it again and clicks beside it. Answers land in chosen, which
 * in the end tells both cases apart.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterComponent;

namespace Zelk.Gallery;

/// <summary>The menu of body parts by itself, as any screen may open it.</summary>
public sealed class AimMenuScene : GalleryScene
{
    readonly List<Aim> chosen = [];
    CharacterComponent marksman = null!;
    CharacterComponent stray = null!;
    AimMenuHUD menu = null!;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 17, -5), new Vector3(11, 0, 9), 38);
        Cast.OpenWorld();
        marksman = Cast.Enter("Woman", "Player", new Vector3(5, 0, 9), 90, "Revolver");
        stray = Cast.Enter("Man", "Stray", new Vector3(15, 0, 11));
        var screen = new SceneObject("Screen").Add<Canvas>();
        (screen.ReferenceSize, screen.Order) = (new Vector2(1280, 720), 20);
        menu = App.Current.Assets.Load<Template>("UI/Hud/AimMenu")!.Instantiate(screen.SceneObject).Get<AimMenuHUD>()!;
        marksman.StartRoutine(Open());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        // Open already, so neither the place nor the answer changes.
        menu.Show(default, marksman, stray, _ => Assert.Fail("This one was never open."));
        // None is no answer: the menu stays open and the callback isn't called, or chosen would
        // hold more than Legs.
        menu.Choose(Aim.None);
        Assert.True(menu.IsShown);
        Page.Play().Click(Page.Middle(menu.SceneObject.FindDeep("Legs")!)).Run();
        Assert.False(menu.IsShown);
        menu.Show(Screen.Size / 2, marksman, stray, chosen.Add);
        // This click hits no part; the menu closes and chosen gains nothing.
        Page.Play().Click(new Vector2(40)).Wait(2).Run();
        Assert.False(menu.IsShown);
        Assert.Equal([Aim.Legs], chosen);
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.3f);
        var at = Camera.Main!.WorldToScreen(stray.Position + new Vector3(0, 1.8f, 0));
        menu.Show(new Vector2(at.X, at.Y), marksman, stray, chosen.Add);
    }
}
