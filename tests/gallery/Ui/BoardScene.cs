/*
 * Plays through a battle by the board's buttons and compares what the board says along the way.
 * Build puts a revolver in one hand and a bandage in the other, and Begin brings both people into
 * battle a frame later. The steps of Check build on each other: modes and hands, then aiming,
 * reloading, shooting and the end of the turn. Click, Press and Shoot let frames pass after the
 * input, so that the board has caught up when Shown reads it.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The board at the lower edge: a battle in which the player shoots, switches hands and modes, and ends the turn by its buttons.</summary>
public sealed class BoardScene : GalleryScene
{
    static readonly Vector3 Middle = new(21, 0, 21);

    CharacterComponent player = null!;
    CharacterComponent stray = null!;

    static BoardHUD Board => Game.World.HUD.Board;

    public override void Build()
    {
        Surroundings.Current.SetHour(16.8f);
        Cast.OpenWorld(20);
        Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(17, WorldTime.TimeMode.Hour));
        App.Current.Assets.Load<Template>("Camera")!.Instantiate(Middle, Quaternion.Identity);
        player = Cast.Enter("Woman", "Player", Middle + new Vector3(-4, 0, 0), 90, "Revolver");
        player.Character.MainItem[1] = (Item)App.Current.Assets.Load<ItemProto>("Entities/Consumable/Bandage")!.CreateEntity()!;
        stray = Cast.Enter("Man", "Stray", Middle + new Vector3(6, 0, 2), -90);
        player.StartRoutine(Begin());
    }

    public override void Check()
    {
        App.Current.RunFrames(120);
        Assert.Equal(("Pipe revolver", "6/6", "Single", "AP <b>4</b>"), Shown());
        Click("Mode");
        Assert.Equal(("Pipe revolver", "6/6", "Aimed", "AP <b>5</b>"), Shown());
        Click("Hand", 90);
        Assert.Equal(("Bandage", "x1", "Use", "AP <b>2</b>"), Shown());
        Press(KeyCode.B, 90);
        Assert.Equal("Pipe revolver", Shown().Item1);

        Click("Weapon");
        Assert.True(Game.World.Player!.HasManualTarget && Board.AttackHint!.Active);
        // The same button takes back the aiming that the first click began.
        Click("Weapon");
        Assert.False(Board.AttackHint.Active);

        // An empty weapon and one loose round in the bag: reloading can bring it to 1/6 and no
        // further.
        player.Character.Weapon!.Ammo.Count = 0;
        player.Character.Inventory.Add((Item)App.Current.Assets.Load<ItemProto>("Entities/Ammo/Ammo_9mm")!.CreateEntity()!, false);
        Click("Mode");
        Assert.Equal("Reload", Shown().Item3);
        // Taken before the reload, which costs two points.
        var points = player.Character.AP;
        Click("Weapon", 120);
        Assert.Equal((points - 2, "1/6"), (player.Character.AP, Shown().Item2));
        // Some hits cost whoever is struck the next turn; this one must not.
        Rand.Seed(1);
        // The second click on the same place strikes, through the sign that the first one left there.
        var chest = Camera.Main!.WorldToScreen(stray.Position + Vector3.UnitY);
        Shoot(new Vector2(chest.X, chest.Y));
        var sign = Game.World.HUD.JoystickCursor;
        Assert.True(sign.Active);
        Shoot(Page.Middle(sign));
        Assert.Equal("0/6", Shown().Item2);

        var end = Board.skipTurnButton.Get<Button>()!;
        Assert.True(end.Interactable);
        // Two frames, so that the stray's turn is looked at as it begins.
        Click("EndTurn", 2);
        Assert.Equal((true, false), (Game.World.battle.IsOwnTurn(stray), end.Interactable));
        // Out of battle the board changes its middle for the walking one and hides the turn
        // button.
        Game.World.battle.EndBattle();
        App.Current.RunFrames(2);
        Assert.Equal((false, true), (Board.skipTurnButton.Active, Board.centralPanelWalking.SceneObject.Active));
    }

    /// <summary>
    /// Texts are compared as they stand, bold marks included.
    /// </summary>
    static (string, string, string, string) Shown() => (Board.ItemName!.Text, Board.Ammo.Text, Board.WeaponMode.Text, Board.APCost.Text);

    /// <summary>
    /// Actions that take longer than a change of text ask for more frames, such as 90 for the other
    /// hand and 120 for reloading.
    /// </summary>
    static void Click(string button, int frames = 4)
    {
        Page.Play().Click(Page.Middle(Board.SceneObject.GetAllInChildren<Button>().First(x => x.Name == button).SceneObject)).Run();
        App.Current.RunFrames(frames);
    }

    static void Shoot(Vector2 at)
    {
        Page.Play().Click(at).Run();
        App.Current.RunFrames(90);
    }

    static void Press(KeyCode key, int frames)
    {
        Page.Play().Tap(key).Run();
        App.Current.RunFrames(frames);
    }

    IEnumerator<Wait> Begin()
    {
        yield return Wait.NextFrame;
        Game.World.battle.ToBattle(player, false);
        Game.World.battle.ToBattle(stray, false);
        stray.Character.SetRelationship(0);
    }
}
