/*
 * Opens the player's instrument in a running level and tries its pages: map, journal, rest and
 * deeds. The base scene starts a quest in Prepare, and its routine Open taps the key given by the
 * derived scene, then calls OnOpened for further steps. The Check methods begin with
 * ArriveAndOpen, which gives that routine the frames it needs, and then work on the open page.
 * Several later checks build on what earlier clicks have changed.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The player's instrument in the running game, opened and read by keys and mouse.</summary>
public abstract class PdaScene(KeyCode key) : VisitScene(9, new Vector3(42, 0, 34))
{
    protected static SceneObject Pda => Game.World.HUD.Pda!;

    public override int PictureFrames => 420;

    public override void Build()
    {
        base.Build();
        // The routine runs on the game's own component, and so goes on beside the frames that
        // Check runs.
        App.Current.Scene.FindFirst<Game>()!.StartRoutine(Open());
    }

    protected override void Prepare()
    {
        foreach (var quest in new[] { "tap" })
            Game.World.quest.StartQuest(quest);
    }

    /// <summary>
    /// Called once the key has had time to open the instrument. Derived scenes use it to go to
    /// another page or state.
    /// </summary>
    protected virtual void OnOpened()
    {
    }

    protected void ArriveAndOpen()
    {
        Arrive();
        // Has to cover both pauses in Open and the work in OnOpened; with too few frames the page
        // would not be there yet.
        App.Current.RunFrames(120);
    }

    protected static void Press(SceneObject shown) => Page.Play().Click(Page.Middle(shown)).Wait(2).Run();

    IEnumerator<Wait> Open()
    {
        // The key would come too early while the visit is still being set up or the HUD is
        // waiting.
        yield return Wait.Until(() => App.Current.Scene.Find("Visit") == null && !Game.World.HUD.HasWaitState);
        yield return Wait.Seconds(0.3f);
        App.Current.Get<InputSource>().Play().Tap(key);
        yield return Wait.Seconds(0.3f);
        OnOpened();
    }
}

/// <summary>The camp from above, dark where nobody has been. A click sends the player there, the wheel brings the map closer.</summary>
public sealed class MapScene() : PdaScene(KeyCode.M)
{
    public override void Check()
    {
        ArriveAndOpen();
        var map = Pda.GetInChildren<MiniMapHUD>()!;
        var point = map.SceneObject.Find("Player")!;
        var from = Player.Position;
        Page.Play().Click(Page.Middle(point) + new Vector2(-50, 0)).Wait(2).Run();
        Assert.True(map.SceneObject.Find("Goal")!.Active);
        App.Current.RunFrames(240);
        // A click to the left of the player's mark leads to a smaller X, so the difference is
        // positive. Z may change by no more than 1.
        Assert.InRange(from.X - Player.Position.X, 3, 7);
        Assert.Equal(0, from.Z - Player.Position.Z, 1f);
        var before = Page.Middle(point);
        Page.Play().MoveTo(before).Turn(1).Wait(2).Run();
        Assert.Equal("1 : 1000", Pda.Find("Map/MouseMap/Scale")!.Get<Label>()!.Text);
        // The wheel is turned with the pointer on the player's mark. The mark must stay within 3
        // units of its place, so the map grows around the pointer.
        Assert.True(Vector2.Distance(before, Page.Middle(point)) < 3);
        Press(Pda.Find("Map/MouseMap/Switch")!);
        Assert.Equal("The Verge", Pda.Find("Map/MouseMap/Place")!.Get<Label>()!.Text);
        Page.Play().Tap(KeyCode.M).Wait(2).Run();
        Assert.Equal((false, false), (Pda.Active, Game.World.HUD.IsBlurEnabled));
    }
}

/// <summary>The map for fingers and gamepads: it is dragged, tapped, and turned to the world around.</summary>
public sealed class TouchMapScene() : PdaScene(KeyCode.M)
{
    public override void Check()
    {
        ArriveAndOpen();
        var map = Pda.Find("Map/TouchMap/Touched")!;
        var (view, marker) = (map.Get<MapView>()!, map.Find("Picture/Marker")!);
        // The map opens with the player's marker in the middle of its width.
        Assert.Equal(Page.Middle(map).X, Page.Middle(marker).X, 3f);
        var (from, place) = (Player.Position, view.Position);
        Page.Play().Click(Page.Middle(marker) + new Vector2(-50, 0)).Wait(2).Run();
        App.Current.RunFrames(240);
        Assert.InRange(from.X - Player.Position.X, 1, 7);
        Press(Pda.Find("Map/TouchMap/World")!);
        Assert.NotEqual(place, view.Position);
        App.Current.RunFrames(60);
        Page.Play().Click(Page.Middle(map) + new Vector2(60, 40)).Wait(2).Run();
        // On the world map a tap sets no way for the player, unlike the tap on the local map
        // before.
        Assert.Empty(Player.Path);
    }

    protected override void OnOpened()
    {
        // The page looks only once at what the player holds, which is no setting of this scene.
        InputManager.SetInputType(InputType.Xbox);
        var page = Pda.Find("Map")!;
        // Switching the page off and on makes it look at the input type again, this time with the
        // gamepad set. Afterwards the type goes back, but the page keeps the touch map.
        page.SetActive(false);
        page.SetActive(true);
        InputManager.SetInputType(InputType.KeyMouse);
    }
}

/// <summary>The journal by groups. A quest that is done moves to the other side while it is read.</summary>
public sealed class JournalScene() : PdaScene(KeyCode.J)
{
    public override void Check()
    {
        ArriveAndOpen();
        var journal = App.Current.Scene.Find("Game/HUD/Windows/Quests")!;
        var tap = Read(journal);
        Assert.Equal((2, "The tap"), (tap.Length, tap[0]));
        Game.World.quest.TryCompleteQuest("tap");
        // The quest leaves the open list at once, without the page being opened again, and the
        // note for an empty list takes its place.
        Assert.Empty(Read(journal));
        Assert.True(journal.Find("Nothing")!.Active);
        Press(journal.Find("Tabs/Done")!);
        // The finished quest must show the same two texts under the other tab.
        Assert.Equal(tap, Read(journal));
        // A point outside the journal, where a click closes it and takes the blur away.
        Page.Play().Click(new Vector2(20, 700)).Wait(2).Run();
        Assert.Equal((false, false), (journal.Active, Game.World.HUD.IsBlurEnabled));
    }

    static string[] Read(SceneObject journal) =>
        [.. journal.Find("View")!.GetAllInChildren<Label>().Select(x => x.Text)];
}

/// <summary>Hours go by at a button, wounds heal, and a hungry player finds no sleep.</summary>
public sealed class RestScene() : PdaScene(KeyCode.T)
{
    public override void Check()
    {
        ArriveAndOpen();
        var (time, character) = (Game.World.worldTime, Player.Character);
        var (before, sleep) = (time.Time, Pda.Find("Rest/Choice/Sleep")!);
        // Lost health gives the sleep something to heal, as a character in full health would show
        // no difference.
        character.HP -= 10;
        var wounded = character.HP;
        Press(sleep);
        Assert.Equal(6, (time.Time - before) / WorldTime.HourInMs);
        Assert.True(character.HP > wounded);
        App.Current.RunFrames(300);
        Press(Pda.Find("Rest/Choice/Naps/Hour")!);
        // Counted from the same starting time as before: six hours of sleep and one of rest make
        // 7.
        Assert.Equal(7, (time.Time - before) / WorldTime.HourInMs);
        // Three days without food make the player hungry. Sleep is then locked, while the button
        // for an hour can still be pressed but answers with a message.
        Game.World.ScrollTime(WorldTime.ToTime(3, WorldTime.TimeMode.Day), false);
        App.Current.RunFrames(5);
        Assert.False(sleep.Get<Button>()!.Interactable);
        Assert.Equal("An empty stomach keeps you awake. Eat something.", Pda.Find("Rest/Choice/Hint")!.Get<Label>()!.Text);
        Press(Pda.Find("Rest/Choice/Naps/Hour")!);
        Assert.True(Game.World.HUD.InfoMessage.IsShown);
        Press(Game.World.HUD.InfoMessage.SceneObject.Find("Window/Answers/Ok")!);
        Assert.False(Game.World.HUD.InfoMessage.IsShown);
    }
}

/// <summary>What the player has done, and the journal as a list.</summary>
public sealed class DeedsScene() : PdaScene(KeyCode.M)
{
    protected override void Prepare()
    {
        base.Prepare();
        var results = Player.Character.results;
        // These numbers lead to the figures in Check: 7 hits of 10 attacks are 70%, 3 crits of 10
        // are 30%, and 60 of 60 + 20 damage fills the bar to 0.75.
        results.AddData(CharacterResults.Data.TargetAttack, 10);
        results.AddData(CharacterResults.Data.TargetHit, 7);
        results.AddData(CharacterResults.Data.Crits, 3);
        results.AddData(CharacterResults.Data.DamageTaken, 60);
        results.AddData(CharacterResults.Data.DamageReceived, 20);
        results.Attack("Revolver", 10);
        results.Kill("man", 2);
        // A second member of the party with no deeds of its own, so that the page has somebody
        // else to show.
        var dog = App.Current.Assets.Load<Template>("Entities/Creature/Dog")!.Instantiate(Player.Position + new Vector3(4, 0, 0), Quaternion.Identity);
        dog.Get<CharacterComponent>()!.LoadEntity("""{"class":"Character","proto":"Dog","character":"Dog"}""");
        dog.Get<CharacterComponent>()!.Character.Caps.Set(Character.CharacterCaps.TeamMate);
    }

    /// <summary>
    /// The key opens the instrument at the map, so the tab is switched on from code.
    /// </summary>
    protected override void OnOpened() => Pda.Find("Tabs/DeedsTab")!.Get<Toggle>()!.IsOn = true;

    public override void Check()
    {
        ArriveAndOpen();
        Press(Pda.Find("Tabs/JournalTab")!);
        Assert.Contains(Pda.Find("Journal")!.GetAllInChildren<Label>(), x => x.Text.StartsWith("• [", StringComparison.Ordinal));
        Press(Pda.Find("Tabs/DeedsTab")!);
        App.Current.RunFrames(90);
        var page = Pda.Find("Deeds")!;
        // Where nothing was counted the page shows two dashes and not a zero.
        Assert.Equal(("70%", "30%", "2", "--"), (Figure("Accuracy"), Figure("Crits"), Figure("Kills"), Figure("Fish")));
        Assert.Equal(0.7f, page.FindDeep("Aimed")!.Get<Picture>()!.FillAmount, 0.01f);
        Assert.Equal(0.75f, page.FindDeep("DamageBar")!.Get<Slider>()!.Value, 0.01f);
        // A click on the dog's portrait changes whose deeds are shown, so the player's two kills
        // must be gone from the page.
        Press(page.FindDeep("ava_Dog")!);
        Assert.Equal(("Dog", "--"), (page.FindDeep("Who")!.Get<Label>()!.Text, Figure("Kills")));

        string Figure(string name) => page.FindDeep(name)!.Find("Value")!.Get<Label>()!.Text;
    }
}
