/*
 * Gives a companion the order to take a place in battle, once through the ring menu and once on
 * the ground. Build sets up the yard and two characters, and Order starts the battle and opens the
 * ring on the companion by a mouse click. Check picks an order with the gamepad, then points out
 * the cell with the mouse and compares it with the place the companion has been given.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>In a battle, a click on somebody of the party opens a ring of orders. Keys point at the place to take.</summary>
public sealed class OrdersScene : GalleryScene
{
    CharacterComponent player = null!;
    CharacterComponent mate = null!;

    static ContextMenuHUD Menu => Game.World.HUD.ContextMenu;

    public override int PictureFrames => 120;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 17, -5), new Vector3(11, 0, 9), 38);
        Cast.OpenWorld();
        player = Cast.Enter("Woman", "Player", new Vector3(7, 0, 9), 90, "Machete");
        mate = Cast.Enter("Man", "Warden", new Vector3(13, 0, 11), 180, "Revolver");
        // The capability and the shared fraction put the second character on the player's side
        // before the battle begins.
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        mate.Character.fraction = "player";
        GlobalEvents.PerformEvent(new LevelLoaded("Yard", ""));
        player.StartRoutine(Order());
    }

    public override void Check()
    {
        App.Current.RunFrames(120);
        Assert.Equal((true, 6), (Menu.IsShown, Menu.SceneObject.GetAllInChildren<UMenuBtnHUD>().Count));
        // The stick goes right and then down, and returns to zero between the two so that they are
        // separate moves. The button then takes the order that is selected.
        PlayByPad(x => x.Push(InputAxis.LeftStickX, 1).Wait(2).Push(InputAxis.LeftStickX, 0).Push(InputAxis.LeftStickY, -1).Wait(2).Push(InputAxis.LeftStickY, 0).Tap(KeyCode.GamepadA));
        Assert.Same(mate, Game.World.HUD.WaitStateCaptureCharacter);
        var hint = Game.World.HUD.Board.AttackHint!;
        Assert.Contains("wait", hint.GetInChildren<Label>()!.Text);
        var at = Camera.Main!.WorldToScreen(new Vector3(11, 0, 13));
        // The first click marks the cell.
        Page.Play().Click(new Vector2(at.X, at.Y)).Wait(2).Click(new Vector2(at.X, at.Y)).Wait(2).Run();
        Assert.Equal((false, false), (Game.World.HUD.HasWaitState, hint.Active));
        // Both clicks hit the same screen point, and the second confirms the cell. The companion
        // must hold the ID of the path node at (11, 0, 13).
        Assert.Equal(Pathfinder.Instance!.FindNode(new Vector3(11, 0, 13))!.ID, mate.AiCapturePointID);
    }

    static void PlayByPad(Func<InputScript, InputScript> play)
    {
        // The gamepad is the input type only while the script runs. The clicks that follow in
        // Check are made with a mouse again.
        InputManager.SetInputType(InputType.Xbox);
        play(Page.Play()).Run();
        InputManager.SetInputType(InputType.KeyMouse);
    }

    IEnumerator<Wait> Order()
    {
        yield return Wait.NextFrame;
        Game.World.battle.ToBattle(player, false);
        Game.World.battle.ToBattle(mate, false);
        // Not before, or it would strike first.
        Game.World.battle.ToBattle(Cast.Enter("Man", "Stray", new Vector3(19, 0, 19)), false);
        yield return Wait.Seconds(0.8f);
        // One unit above the position, so that the click meets the body and not the ground at the
        // feet.
        var at = Camera.Main!.WorldToScreen(mate.Position + Vector3.UnitY);
        // Run is left out here: the script plays on with the coming frames, while the routine
        // waits for the menu.
        Page.Play().Click(new Vector2(at.X, at.Y)).Wait(1000);
        yield return Wait.Until(() => Menu.IsShown);
        Page.Play().Press(KeyCode.DownArrow).Wait(3).Release(KeyCode.DownArrow).Wait(1000);
    }
}
