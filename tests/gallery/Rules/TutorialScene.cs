/*
 * Leads the player through the popups of a first fight and then through the help she asks for
 * herself. Build enters a player who is to learn and a stray, and Begin puts both into battle a
 * frame later. Check clicks the popups away with Learn, opens the help from the toolbar, asks
 * about a button and leaves with Escape. It remembers the state of the button and the camera
 * beforehand to see that all of it is restored.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The first turn of a first fight: two popups, one after the other, lead through the controls. Then the player asks again.</summary>
public sealed class TutorialScene : GalleryScene
{
    static readonly Vector3 Middle = new(21, 0, 21);

    CharacterComponent player = null!;
    CharacterComponent stray = null!;

    static TutorialOverlay Overlay => Game.World.HUD.TutorialOverlay;

    public override int PictureFrames => 290;

    public override void Build()
    {
        Surroundings.Current.SetHour(16.8f);
        Cast.OpenWorld(20);
        Game.World.mLevelName = "Yard";
        App.Current.Assets.Load<Template>("Camera")!.Instantiate(Middle, Quaternion.Identity);
        player = Cast.Enter("Woman", "Player", Middle + new Vector3(-4, 0, 0), 90, "Revolver", learns: true);
        stray = Cast.Enter("Man", "Stray", Middle + new Vector3(6, 0, 2), -90);
        player.StartRoutine(Begin());
    }

    public override void Check()
    {
        // Three of the first popup, three of the second.
        Assert.Equal(6, Learn());
        // The step for the joystick must stay undone, as the one without it was taken.
        Assert.Equal((true, true, false), (TutorialBattleStep.IsDone, TutorialBattlWithoutJoystickStep.IsDone, TutorialBattlWithJoystickStep.IsDone));
        Assert.Equal((1f, false), (Time.Scale, Overlay.IsActive));

        var end = Game.World.HUD.Board.skipTurnButton;
        // Read before help is opened, because that gives the button another parent and narrows the
        // camera to the UI.
        var (place, parent, seen) = (end.Position, end.Parent, Camera.Main!.LayerMask);
        Click(Game.World.HUD.SceneObject.Find("Game/Instruments/AskInPlay")!, 200);
        Assert.Equal((true, 0f), (Overlay.IsShown, Time.Scale));
        Assert.Equal(Layers.Mask("UI"), Camera.Main!.LayerMask);
        Assert.NotSame(parent, end.Parent);
        // Explained, not pressed.
        Click(end, 120);
        // The button would end the turn in play. Here it must only bring up its text; that the
        // turn is still hers is checked last.
        Assert.Contains("this ends yours", Told());
        Page.Play().Tap(KeyCode.Escape).Run();
        App.Current.RunFrames(5);
        // The same key must close the help without opening the menu, and time must run again.
        Assert.Equal((false, false, 1f), (Overlay.IsShown, Game.World.HUD.m_Menu.Active, Time.Scale));
        Assert.Same(parent, end.Parent);
        Assert.Equal(seen, Camera.Main!.LayerMask);
        Assert.True(Vector3.Distance(place, end.Position) < 0.5f && Game.World.battle.IsOwnTurn(player));
    }

    /// <summary>Clicks through all popups, and gives how many texts they had.</summary>
    static int Learn()
    {
        Assert.True(App.Current.RunUntil(() => Overlay.IsShown, 10));
        // A set, so a text that is still there in the next round counts once.
        var texts = new HashSet<string>();
        // The limit ends the loop even if the overlay never closes; the count or the check for a
        // closed overlay then fails.
        for (var i = 0; i < 40 && Overlay.IsShown; i++)
        {
            App.Current.RunFrames(110);
            // The plate may be empty when it is read; such a round adds no text but still clicks.
            if (Told().Length > 0)
                texts.Add(Told());
            Page.Play().Click(new Vector2(30, 400)).Run();
        }
        return texts.Count;
    }

    static string Told() => Overlay.SceneObject.Find("Popup/Plate/Text")!.Get<Label>()!.Text;

    static void Click(SceneObject what, int frames)
    {
        Page.Play().Click(Page.Middle(what)).Run();
        App.Current.RunFrames(frames);
    }

    IEnumerator<Wait> Begin()
    {
        yield return Wait.NextFrame;
        // Set before either of them joins the battle.
        stray.Character.SetRelationship(0);
        Game.World.battle.ToBattle(stray, false);
        Game.World.battle.ToBattle(player, false);
    }
}
