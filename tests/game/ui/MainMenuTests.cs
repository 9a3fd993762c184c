/*
 * Drives the main menu in an app without a window, from saved games and character creation to the
 * way back after a death. The constructor loads the scene through Open, which returns once the
 * player and the menu are ready, so the tests start from a usable menu. They click buttons or call
 * the game directly, let frames pass with RunFrames or RunUntil, and then look at the world. World
 * and Menu are looked up again at each use, because scene loads happen in the middle of tests.
 * Saves are real archives, whose times and contents the tests change on disk before they call Open
 * again.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>The way from the main menu into a game and back.</summary>
public sealed class MainMenuTests : IDisposable
{
    readonly App app;

    public MainMenuTests()
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Open();
    }

    static Game World => Game.World;

    /// <summary>
    /// This is null once a level has replaced the menu, so Menu and Find are of use only while the
    /// main menu is there.
    /// </summary>
    static SceneObject Menu => World.MainMenuStorage!;

    /// <summary>
    /// Hidden objects are searched too, since panels start switched off. The first match wins, and
    /// a name that is not there throws.
    /// </summary>
    static SceneObject Find(string name) => Menu.GetAllInChildren<RectNode>(inactiveToo: true).First(x => x.SceneObject.Name == name).SceneObject;

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_newest_whole_game_goes_on()
    {
        // Nothing has been saved yet, so there is nothing to continue.
        Assert.False(Find("Continue").Active);
        foreach (var (slot, name, hour) in new[] { (3, "Lotta", 7), (7, "Mara", 7), (1, "Anton", 5), (2, "Nobody", 9) })
        {
            World.PlayerName = name;
            World.mLevelName = "Camp";
            Assert.True(SaveGameLogic.SaveGame(World, slot, false));
            // Saves made in quick succession would have nearly equal times, so the hours are set
            // by hand. Slot 2 is the newest at 9, slots 3 and 7 tie at 7, and slot 1 is the oldest
            // at 5.
            File.SetLastWriteTime(Archive(slot), new DateTime(2026, 1, 2, hour, 0, 0));
        }
        // Slot 2 stays the newest by its time, so it can be passed over only for its contents. Of
        // the tied slots 3 and 7, slot 3 with "Lotta" is expected.
        Spoil(2);
        Open();
        Assert.True(Find("Continue").Active);
        Find("Continue").Get<Button>()!.Click();
        // The player has to be told that an older save was taken instead of the newest.
        Assert.Contains(World.HUD.InfoMessage.SceneObject.GetAllInChildren<Label>(), x => x.Text == Localization.Localize("notification.load_older"));
        Assert.True(app.RunUntil(() => World.LevelName == "Camp" && !World.IsLevelLoading, 10));
        Assert.Equal(("Lotta", true), (World.PlayerName, World.MainMenuStorage == null));
        Assert.True(app.RunUntil(() => World.WaitInput(true) || World.HUD.InfoMessage.IsShown, 10));
    }

    [Fact]
    public void Buttons_have_their_names_from_the_first_picture_on()
    {
        // Open would let frames pass unseen before it returned, so the scene is loaded directly
        // and checked from the first frame.
        Scenes.Load("MainMenu");
        for (var i = 0; i < 100; i++)
        {
            app.RunFrames(1);
            // Hidden labels may still hold the text "Button"; one that is active in the hierarchy
            // may not.
            Assert.DoesNotContain(app.Scene.FindAll<Label>(), x => x.SceneObject.ActiveInHierarchy && x.Text == "Button");
        }
    }

    [Fact]
    public void Who_leaves_in_the_middle_of_an_own_turn_finds_one_interface()
    {
        World.NextLevel("Landing", "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => World.LevelName == "Landing" && !World.IsLevelLoading, 10));
        World.battle.ToBattle(World.PlayerCharacter!, false);
        World.battle.ToBattle(Game.GetAllEntities().OfType<CharacterComponent>().First(x => x != World.PlayerCharacter), false);
        // Either of the two fighters may begin, so the turn is passed on at most twice until it is
        // the player's.
        for (var i = 0; i < 2 && !World.battle.IsOwnTurn(World.PlayerCharacter!); i++)
            World.battle.NextTurn();
        Assert.True(World.battle.IsOwnTurn(World.PlayerCharacter!));
        Open();
        // The interface of the level that was left in battle must be gone, not standing beside the
        // new one.
        Assert.Single(app.Scene.FindAll<PlayerHUD>());
    }

    [Fact]
    public void There_is_nothing_to_arrange_in_the_main_menu()
    {
        Menu.GetInChildren<SettingsInitializer>(inactiveToo: true)!.ShowSettings(true);
        var arrange = Find("Arrange");
        // All parents up to the menu are switched on, so that the button is reachable and its
        // Interactable flag alone keeps it from being used.
        for (var at = arrange; at != Menu; at = at.Parent!)
            at.SetActive(true);
        app.RunFrames(2);
        Assert.False(arrange.Get<Button>()!.Interactable);
        // This goes past the disabled button. The call itself must also leave the arranging screen
        // closed and the interface enabled.
        World.ShowUIConfig();
        Assert.Equal((false, true), (World.HUD.UIConfigController!.SceneObject.Active, World.HUD.Enabled));
    }

    [Fact]
    public void One_key_closes_what_lies_on_top_and_then_the_rest()
    {
        Assert.True(app.RunUntil(() => Menu.GetInChildren<HelpScreenHUD>(inactiveToo: true).Exists(out var help), 5));
        var keys = Menu.GetInChildren<HelpScreenHUD>(inactiveToo: true)!.SceneObject;
        keys.SetActive(true);
        World.HUD.InfoMessage.Show(InfoMessage.MessageType.Warn, "", "Something", null);
        // The notice lies over the key help, so the first Escape closes the notice and leaves the
        // help open. The second one closes the help.
        Assert.Equal((false, true), Press());
        Assert.Equal((false, false), Press());

        (bool Notice, bool Keys) Press()
        {
            app.Get<InputSource>().Play().Tap(KeyCode.Escape).Run();
            return (World.HUD.InfoMessage.IsShown, keys.Active);
        }
    }

    [Fact]
    public void A_game_goes_on_of_which_only_a_kept_save_is_left()
    {
        World.mLevelName = "Camp";
        // Slot -10 holds the only save here, which shows that Continue does not look at positive
        // slots alone.
        Assert.True(SaveGameLogic.SaveGame(World, -10, false));
        Open();
        Assert.True(Find("Continue").Active);
    }

    [Fact]
    public void A_damaged_save_is_not_offered()
    {
        World.mLevelName = "Camp";
        Assert.True(SaveGameLogic.SaveGame(World, 1, false));
        Spoil(1);
        Open();
        Assert.False(Find("Continue").Active);
    }

    [Fact]
    public void Who_closes_the_creation_gets_the_old_player_back()
    {
        var before = World.PlayerCharacter;
        Find("Creation").SetActive(true);
        app.RunFrames(5);
        // Opening the creation puts another character in the player's place. Closing it must bring
        // back the very same object, not an equal one.
        Assert.NotSame(before, World.PlayerCharacter);
        Find("Creation").SetActive(false);
        app.RunFrames(5);
        Assert.Same(before, World.PlayerCharacter);
        // The character from the creation may not stay behind as a second player.
        Assert.Single(World.GetAllCharacters(), x => x.IsPlayer);
        Assert.Equal("Player", before!.SceneObject.Name);
    }

    [Fact]
    public void Every_face_comes_round_and_fits_its_name()
    {
        Find("Creation").SetActive(true);
        app.RunFrames(5);
        var creator = Find("Creation").Get<NewGameCreator>()!;
        var (picture, name) = (Find("Ava").Get<Picture>()!, Find("Called").Get<InputField>()!);
        var first = picture.Sprite;
        var seen = new HashSet<Sprite?>();
        // The first picture is not put into the set beforehand, so it can be added when the round
        // ends. 39 successful additions and a return to the first picture mean a round of exactly
        // 39 different ones.
        for (var i = 0; i < 39; i++)
        {
            creator.ChangeAva(-1);
            // A text with "names." in it would be a localization key instead of a name.
            Assert.DoesNotContain("names.", name.Text, StringComparison.Ordinal);
            Assert.True(seen.Add(picture.Sprite));
        }
        Assert.Same(first, picture.Sprite);
    }

    [Theory]
    [InlineData(0, "Foma", "Revolver", Perk.Dealer, "PAST_TRADER")]
    [InlineData(1, "Zora", "Wrench_Heavy", Perk.HobbyEngineer, "PAST_MECHANIC")]
    [InlineData(2, "Greta", "HuntingRifle", Perk.Pathfinder, "PAST_HUNTER")]
    [InlineData(3, "Osric", "Machete", Perk.BlackBelt, "PAST_BRAWLER")]
    public void Some_are_ready_to_go(int who, string name, string weapon, Perk perk, string past)
    {
        // The names are compared as literal text, so the language has to be fixed.
        Localization.Setup("en", true);
        // The setting is static and outlives this test, so it is kept here and put back once the
        // game has been started without videos.
        var videos = VideoPlayerSettings.VideoEnable;
        VideoPlayerSettings.VideoEnable = false;
        Find("Ready").SetActive(true);
        app.RunFrames(3);
        Find("Ready").Get<DemoNewGame>()!.Select(who);
        Find("Ready").Get<DemoNewGame>()!.StartGame();
        VideoPlayerSettings.VideoEnable = videos;
        Assert.True(app.RunUntil(() => World.LevelName == "Camp" && !World.IsLevelLoading, 10));
        var player = World.PlayerCharacter!;
        Assert.Equal((name, weapon, true, Quest.Status.Active), (World.PlayerName, player.Character.MainItem[0]!.Prototype!.Name, player.HasPerk(perk), World.quest.GetStatus("DEMO.MAIN")));
        Assert.True(World.notebook.HasNote(past));
        Assert.Single(World.GetAllCharacters(), x => x.IsPlayer);
    }

    [Fact]
    public void Spent_points_can_be_taken_back()
    {
        var character = World.PlayerCharacter!;
        var (stats, changes) = (character.Character.GetProtoStats()!, new SceneObject("Changes").Add<PdaUpgradeChanges>());
        stats.FreeStatPointsObservable.Set(3);
        var before = stats.GetPrimaryValue(Primary.Strength);
        for (var i = 0; i < 3; i++)
        {
            // The test pays for the point itself and then books the change, so three rounds take
            // the free points from 3 to 0 and leave a pending 3 on Strength.
            stats.FreeStatPointsObservable.Inc(-1);
            changes.ModifyValue(character, Stat.Strength, 1);
        }
        Assert.Equal((3, true, false), (changes.GetValue(character, Stat.Strength), changes.AnyPrimary(character), changes.AnySkill(character)));
        changes.Discard();
        // Discard has to undo both sides: Strength returns to its old value and the free points go
        // from 0 back to 3.
        Assert.Equal((before, 3, false), (stats.GetPrimaryValue(Primary.Strength), stats.FreeStatPointsObservable.Value, changes.Any(character)));
    }

    [Fact]
    public void Death_leads_back_to_the_menu()
    {
        World.NextLevel("Street", "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => World.LevelName == "Street" && !World.IsLevelLoading, 10));
        Assert.Equal((true, false), (World.MainMenuStorage == null, World.Player!.LockInput));
        World.HUD.ShowDeathSplash();
        app.RunFrames(2);
        Assert.Equal("DeathScreen", Scenes.ActiveName);
        // The pattern also copes with a World that is null while scenes change.
        Assert.True(app.RunUntil(() => World is { PlayerCharacter.IsInited: true }, 10));
        // The menu must be ready while the death screen still covers it, and only then may the
        // cover go.
        Assert.True(World.IsMainMenuMode && app.Scene.FindFirst<DeathScreenLoading>() != null);
        Assert.True(app.RunUntil(() => app.Scene.FindFirst<DeathScreenLoading>() == null, 5));
    }

    void Open()
    {
        Scenes.Load("MainMenu");
        app.RunFrames(2);
        // The order of the conditions matters: Find goes through MainMenuStorage, so that has to
        // be checked for null first.
        Assert.True(app.RunUntil(() => World is { PlayerCharacter.IsInited: true } && World.MainMenuStorage != null && Find("Side").Active, 5));
        app.RunFrames(2);
    }

    static string Archive(int slot) => SaveGameLogic.GetSaveGamePath(slot) + ".sg";

    /// <summary>
    /// Cuts an archive down to its first 200 bytes, so that it exists but is not whole. The write
    /// time is read first and put back last, because writing would otherwise make the file the
    /// newest. An archive shorter than 200 bytes would throw.
    /// </summary>
    static void Spoil(int slot)
    {
        var written = File.GetLastWriteTime(Archive(slot));
        File.WriteAllBytes(Archive(slot), File.ReadAllBytes(Archive(slot))[..200]);
        File.SetLastWriteTime(Archive(slot), written);
    }
}
