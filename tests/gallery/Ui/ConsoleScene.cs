/*
 * Opens the developers' console the way a player would and types commands into it. Play taps the
 * title, clicks the button that came up and types the lines of Typed, while Check waits for the
 * output of the last one. It then tries Tab and Escape itself.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Five taps on the menu's title bring up a button, and the button a window for developers.</summary>
public sealed class ConsoleScene() : VisitScene(14, new Vector3(49, 0, 39))
{
    /// <summary>
    /// The first line has to fail and the fourth to work: three ropes in the bag, not four.
    /// </summary>
    static readonly string[] Typed = ["AddItem Rope", "grantmeconsoles", "addperk Leader", "additem Rope 3", "Radiation 20", "Radiation", "Encounter"];

    static PlayerHUD Hud => Game.World.HUD;

    static InputScript Fingers => Page.Play();

    public override int PictureFrames => 560;

    public override void Check()
    {
        Arrive();
        var place = Player.Position;
        App.Current.RunUntil(() => Game.World.console.Lines.Any(x => x.Contains("<b>Encounter")), 20);
        Assert.Equal("!!! AddItem command not found!!!", Game.World.console.Lines[0]);
        // Each of these letters means something in play too.
        Assert.Equal((3, place, false), (Player.Character.Inventory.GetItems().Where(x => x.Prototype!.Name == "Rope").Sum(x => x.Count), Player.Position, Hud.HasUIModal));
        App.Current.RunFrames(20);
        // The first Return sends off what Play left typed; Tab then makes fog of fo.
        Fingers.Tap(KeyCode.Return).Type("fo").Tap(KeyCode.Tab).Type("1").Tap(KeyCode.Return).Run();
        Assert.Equal(">>> <b>fog</b> 1", Game.World.console.Lines[^1]);
        // Escape closes the console alone; the menu mustn't open through the same key.
        Fingers.Tap(KeyCode.Escape).Run();
        Assert.Equal((false, false, false), (Game.World.console.IsActive, Game.World.Player!.LockInput, Hud.m_Menu.Active));
    }

    protected override void Prepare() => Player.StartRoutine(Play());

    IEnumerator<Wait> Play()
    {
        yield return Wait.Until(() => !Hud.HasWaitState);
        Hud.ShowMenu();
        yield return Wait.RealSeconds(0.5f);
        var taps = Fingers;
        for (var i = 0; i < 5; i++)
            taps.Click(Page.Middle(Hud.m_Menu.FindDeep("Title")!));
        // The menu may close only when all five taps have landed.
        yield return Wait.Until(() => taps.Ended);
        Hud.BackMenu();
        Hud.ShowFps(true);
        var typing = Fingers.Click(Page.Middle(Hud.SceneObject.FindDeep("ConsoleButton")!)).Wait(2);
        foreach (var line in Typed)
            typing.Type(line).Tap(KeyCode.Return);
        typing.Type("toggle_").Tap(KeyCode.Tab);
    }
}
