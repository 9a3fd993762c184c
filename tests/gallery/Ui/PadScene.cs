/*
 * Walks, opens and closes windows by gamepad, and checks after each button what is open and what
 * is selected. Build puts a player at the entrance and starts Walk, which holds the stick while
 * Check measures the way gone. The rest of Check is one chain: every press starts from the window
 * or selection that the one before has left.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A game played with a gamepad alone: walking, talking, the bag, and the menu with its settings.</summary>
public sealed class PadScene() : CampView(17, interfaceToo: true)
{
    /// <summary>
    /// The same moment as in Check, where 60 and 110 frames go by before the stick is let go.
    /// </summary>
    public override int PictureFrames => 170;

    static PlayerHUD Hud => Game.World.HUD;

    static CharacterComponent Player => Game.World.PlayerCharacter!;

    static string? Selected => Ui.Selected?.Name;

    public override void Build()
    {
        base.Build();
        Cast.Enter("Woman", "Player", App.Current.Scene.Find("EnterPoint")!.Position);
        Game.World.SetInputType(InputType.Xbox);
        Game.World.StartRoutine(Walk());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        var start = Player.Position;
        App.Current.RunFrames(110);
        Assert.True(Vector3.Distance(start, Player.Position) > 1);
        Assert.True(Hud.MoveJoystick.IsActive);
        // Walk leaves the stick pushed, so it is set to zero before the menu is tried.
        Page.Play().Push(InputAxis.LeftStickX, 0).Push(InputAxis.LeftStickY, 0).Run();

        Press(KeyCode.GamepadMenu, 40);
        Assert.Equal((true, "Back"), (Hud.m_Menu.Active, Selected));
        Down(3);
        Assert.Equal("Options", Selected);
        Press(KeyCode.GamepadA, 40);
        Down(1);
        Assert.Equal("LanguageRow", Ui.Selected!.Parent!.Name);
        Press(KeyCode.GamepadB, 40);
        // The first press of this button leaves only the settings. The menu stays open and the
        // selection must lie inside it, or the pad would have nothing to move; the second press
        // closes the menu.
        Assert.Equal((true, true), (Hud.m_Menu.Active, Ui.Selected!.IsBelow(Hud.m_Menu)));
        Press(KeyCode.GamepadB, 60);
        Assert.Equal((false, false), (Hud.m_Menu.Active, Hud.HasModal));

        Press(KeyCode.GamepadY, 40);
        Assert.True(Hud.Inventory.IsShown);
        // The button that closes the bag opens the map when it is let go in the world, and only there.
        Press(KeyCode.GamepadB, 40);
        Assert.False(Hud.HasModal);
        Press(KeyCode.GamepadB, 40);
        Assert.True(Hud.Pda!.Active);
        Press(KeyCode.GamepadB, 40);
        Assert.False(Hud.HasModal);
        // The input type belongs to the running game, so it is set back to keyboard and mouse at
        // the end.
        Game.World.SetInputType(InputType.KeyMouse);
    }

    static void Press(KeyCode button, int frames)
    {
        Page.Play().Press(button).Wait(3).Release(button).Run();
        // The extra frames give windows time to open or close before the caller looks at them.
        App.Current.RunFrames(frames);
    }

    static void Down(int times)
    {
        for (var i = 0; i < times; i++)
            Page.Play().Push(InputAxis.PadY, -1).Wait(2).Push(InputAxis.PadY, 0).Wait(2).Run();
    }

    static IEnumerator<Wait> Walk()
    {
        yield return Wait.NextFrame;
        GlobalEvents.PerformEvent(new LevelLoaded("Camp", ""));
        yield return Wait.Seconds(1);
        // The two values make a full push, as 0.36 + 0.64 = 1. The script is not run to its end
        // here but plays while frames go by.
        Page.Play().Push(InputAxis.LeftStickX, -0.6f).Push(InputAxis.LeftStickY, 0.8f).Wait(200);
    }
}
