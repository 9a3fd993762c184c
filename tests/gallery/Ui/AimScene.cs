/*
 * Takes one aimed shot in a battle, from the click on the stray to the spent round. The Aim
 * routine begins the battle, sets the shot mode, clicks the stray and leaves the pointer on the
 * head in the menu that opens. Check then only has to press the button, and looks at the part
 * chosen and at the ammunition.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>An aimed shot asks for a part of the body, with the chance to hit each. The pointer rests on the head.</summary>
public sealed class AimScene : GalleryScene
{
    CharacterComponent player = null!;
    CharacterComponent stray = null!;

    static ContextMenuHUD Menu => Game.World.HUD.ContextMenu;

    public override int PictureFrames => 100;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 17, -5), new Vector3(11, 0, 9), 38);
        Cast.OpenWorld();
        player = Cast.Enter("Woman", "Player", new Vector3(5, 0, 9), 90, "Revolver");
        stray = Cast.Enter("Man", "Stray", new Vector3(15, 0, 11));
        var weapon = (Weapon)player.Character.MainItem[0]!;
        weapon.Ammo = (Ammo)App.Current.Assets.Load<AmmoProto>("Entities/Ammo/Ammo_9mm")!.CreateEntity()!;
        // Five rounds, so that a single shot leaves the four that Check expects.
        weapon.Ammo.Count = 5;
        GlobalEvents.PerformEvent(new LevelLoaded("Yard", ""));
        player.StartRoutine(Aim());
    }

    public override void Check()
    {
        App.Current.RunFrames(100);
        Assert.Equal((true, 5), (Menu.IsShown, Menu.SceneObject.GetAllInChildren<UMenuBtnHUD>().Count));
        Assert.All(Menu.SceneObject.GetAllInChildren<ContextText>(), x => Assert.Matches(@"^\d+%$", x.SceneObject.FindDeep("Chance")!.Get<Label>()!.Text));
        // No move comes first: the pointer has been lying on the head since the routine.
        Page.Play().Tap(KeyCode.MouseLeft).Run();
        Assert.False(Menu.IsShown);
        Assert.Equal(CharacterComponent.Aim.Head, player.mAim);
        App.Current.RunFrames(120);
        Assert.Equal(4, ((Weapon)player.Character.MainItem[0]!).Ammo.Count);
    }

    IEnumerator<Wait> Aim()
    {
        yield return Wait.NextFrame;
        Game.World.battle.ToBattle(player, false);
        Game.World.battle.ToBattle(stray, false);
        stray.Character.SetRelationship(0);
        player.Character.shotMode = ShotMode.Aimed;
        yield return Wait.Seconds(0.8f);
        var at = Camera.Main!.WorldToScreen(stray.Position + Vector3.UnitY);
        Page.Play().Click(new Vector2(at.X, at.Y)).Wait(1000);
        // Opening takes a while, and the buttons can't be looked up by name before the menu is
        // there.
        yield return Wait.Until(() => Menu.IsShown);
        yield return Wait.NextFrame;
        Page.Play().Release(KeyCode.MouseLeft).MoveTo(Page.Middle(Menu.SceneObject.FindDeep("Head")!)).Wait(1000);
    }
}
