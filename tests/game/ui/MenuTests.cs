/*
 * Checks the menu inside a running game, and the listing, quick saving, loading and refusing of
 * saves. The constructor builds the world by hand from a camera, the Game template and a player,
 * and sets the level name itself, as no level is loaded. Press sends a key and waits, Open brings
 * up the save panel in one of its two modes, and Listed reads the slot numbers from it and closes
 * the menu again. Tests that depend on the order of saves set the archives' write times
 * themselves.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;
using Zelk.UI.Utils;

namespace Zelk.Tests;

/// <summary>The menu that the game ships, and its saves.</summary>
public sealed class MenuTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly Game game;
    readonly PlayerHUD hud;

    public MenuTests()
    {
        Localization.Setup("en", true);
        new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();
        game = ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate().Get<Game>()!;
        var player = ResourceManager.Load<Template>("Entities/Creature/Woman", ResourceManager.EXT_TEMPLATE)!.Instantiate().Get<CharacterComponent>()!;
        // The template gives a plain character, and this data makes it the player. The frames
        // after it let the game take the player in before a test begins.
        player.LoadEntity("""{"class":"Character","proto":"Woman","character":"Player","caps":"Player","fraction":"player"}""");
        app.RunFrames(5);
        game.mLevelName = "Camp";
        hud = game.HUD;
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_world_stands_still_and_hidden_behind_the_menu()
    {
        // The second round shows that closing the menu leaves nothing behind that would spoil the
        // next opening.
        for (var round = 0; round < 2; round++)
        {
            Press(KeyCode.Escape);
            Assert.Equal((true, 0f, true, CanvasesSwitcher.CanvasKind.UITop), (hud.m_Menu.Active, Time.Scale, hud.IsBlurEnabled, hud.GetCanvasesStackedSwitcher.Top()));
            Assert.False(hud.TutorialOverlay.SceneObject.Find("Asking")!.Active);
            hud.ToMainMenu();
            Press(KeyCode.Escape);
            // This Escape must leave the message box closed and the menu open. It takes one more
            // press to close the menu and set the time scale back to 1.
            Assert.Equal((false, true), (hud.m_MsgBox.IsShown, hud.m_Menu.Active));
            Press(KeyCode.Escape);
            Assert.Equal((false, 1f, false, CanvasesSwitcher.CanvasKind.Game), (hud.m_Menu.Active, Time.Scale, hud.IsBlurEnabled, hud.GetCanvasesStackedSwitcher.Top()));
        }
        // With the death screen awaited and the player dead, Escape may no longer open the menu.
        hud.SetWaitState(new PlayerHUD.ShowDeathWaitState());
        game.PlayerCharacter!.Character.InDead = true;
        Press(KeyCode.Escape);
        Assert.False(hud.m_Menu.Active);
    }

    [Fact]
    public void Free_places_come_first_and_then_the_newest_saves()
    {
        foreach (var (slot, hour) in new[] { (1, 5), (2, 9), (4, 7), (-1, 8), (-3, 6) })
        {
            Assert.True(SaveGameLogic.SaveGame(game, slot, false));
            File.SetLastWriteTime(SaveGameLogic.GetSaveGamePath(slot) + ".sg", new DateTime(2026, 1, 2, hour, 0, 0));
        }
        // Places 3 and 5 to 40 are free and come first in rising order. Then follow the used ones
        // by hour: 2 at 9, 4 at 7 and 1 at 5. The negative slots are not offered for saving.
        Assert.Equal([3, .. Enumerable.Range(5, 36), 2, 4, 1], Listed(isLoad: false));
        // Loading lists no free places but includes the negative slots, purely by time: 9, 8, 7,
        // 6, 5.
        Assert.Equal([2, -1, 4, -3, 1], Listed(isLoad: true));
    }

    [Fact]
    public void One_key_saves_and_another_loads_that_save()
    {
        // There is no quick save yet, so this press must change nothing.
        Press(KeyCode.F9);
        Assert.Equal("Camp", game.mLevelName);
        // The Survive difficulty forbids the quick save, so the key leaves no archive until the
        // difficulty is Normal.
        game.SetGameDifficult(Game.GameDifficult.Survive);
        Press(KeyCode.F5);
        Assert.False(SaveGameLogic.SaveExist(SaveGameLogic.QuickSlot));
        game.SetGameDifficult(Game.GameDifficult.Normal);
        Press(KeyCode.F5);
        Assert.True(SaveGameLogic.SaveExist(SaveGameLogic.QuickSlot));
        Assert.Equal(SaveGameLogic.QuickSlot, Listed(isLoad: true)[0]);
        app.RunFrames(30);
        // The text is a marker set after the save; if it is gone after F9, the save was really
        // loaded.
        game.PlayerBiography = "Since the save";
        Press(KeyCode.F9);
        Assert.NotEqual("Since the save", game.PlayerBiography);
    }

    [Fact]
    public void Quick_saves_of_two_games_of_the_same_person_stay_apart()
    {
        game.notebook.BeginGame();
        Press(KeyCode.F5);
        var first = SaveGameLogic.GetSaveGameMetaInfo(SaveGameLogic.QuickSlot).game;
        // The second game gets an identity of its own, so F9 must not fetch the first game's quick
        // save, and the marker text stays.
        game.notebook.BeginGame();
        game.PlayerBiography = "Of the second game";
        Press(KeyCode.F9);
        Assert.Equal("Of the second game", game.PlayerBiography);
        Press(KeyCode.F5);
        var games = Listed(isLoad: true).Select(x => SaveGameLogic.GetSaveGameMetaInfo(x).game).ToList();
        // Both games keep a quick save. The newer one is listed first, which puts the first game
        // at index 1.
        Assert.Equal((2, 1), (games.Count, games.IndexOf(first)));
    }

    [Fact]
    public void A_slot_far_below_is_brought_into_view()
    {
        for (var slot = 1; slot < 9; slot++)
        {
            Assert.True(SaveGameLogic.SaveGame(game, slot, false));
            // The hour equals the slot, so the newest-first list runs 8, 7, 6 and so on, and index
            // 6 is slot 2.
            File.SetLastWriteTime(SaveGameLogic.GetSaveGamePath(slot) + ".sg", new DateTime(2026, 1, 2, slot, 0, 0));
        }
        var panel = Open(isLoad: true);
        var (view, wanted) = (panel.GetInChildren<ScrollView>()!.ViewPort!, panel.GetAllInChildren<SaveSlotHUD>()[6]);
        // This proves that the slot starts out of view, without which the check after scrolling
        // would say nothing.
        Assert.False(view.ContainsScreenPoint(Middle(wanted)));
        panel.Get<SaveLoadPanel>()!.ScrollToSlot(wanted.GetSlotID);
        app.RunFrames(150);
        Assert.True(view.ContainsScreenPoint(Middle(wanted)));
        Assert.Equal(1, wanted.Get<UiGroup>()!.Alpha);

        static Vector2 Middle(SaveSlotHUD slot) => new(slot.Position.X, slot.Position.Y);
    }

    [Theory]
    [InlineData(Game.GameDifficult.Survive, false, "Camp", "survive")]
    [InlineData(Game.GameDifficult.Expert, false, "Camp", "")]
    [InlineData(Game.GameDifficult.Expert, true, "Camp", "inbattle")]
    [InlineData(Game.GameDifficult.Normal, true, "Beginning", "prologue")]
    [InlineData(Game.GameDifficult.Normal, false, "Beginning", "")]
    [InlineData(Game.GameDifficult.Casual, true, "Camp", "notplayerturn")]
    public void The_player_hears_why_nothing_is_saved(Game.GameDifficult difficulty, bool fights, string level, string reason)
    {
        // An empty reason in the rows means that saving succeeds. Expert refuses only during a
        // fight, Survive even without one, and the level "Beginning" gives its own reason when
        // there is a fight.
        game.SetGameDifficult(difficulty);
        (game.battle.InBattle, game.mLevelName) = (fights, level);
        hud.SaveGame(7);
        Assert.Equal(reason.Length == 0, SaveGameLogic.SaveExist(7));
        // The reason is the end of the localization key, so "inbattle" expects the text of
        // "notification.you.cantsave.inbattle".
        Assert.Equal(Localization.Localize(reason.Length == 0 ? "notification.saved" : "notification.you.cantsave." + reason), hud.Log.Lines[^1]);
        // When saving is refused the panel offers no places at all, not even free ones.
        Assert.Equal(reason.Length > 0, Listed(isLoad: false).Length == 0);
    }

    int[] Listed(bool isLoad)
    {
        // The numbers are copied into an array before the menu closes, so the result does not
        // depend on the panel afterwards.
        int[] listed = [.. Open(isLoad).GetAllInChildren<SaveSlotHUD>().Select(x => x.GetSlotID)];
        hud.BackMenu();
        return listed;
    }

    SceneObject Open(bool isLoad)
    {
        hud.ShowMenu();
        var panel = hud.m_Menu.Find("SaveLoad")!;
        // The mode is set before the panel is switched on, so that it shows the right list from
        // the start.
        panel.Get<SaveLoadPanel>()!.SetLoadMode(isLoad);
        panel.SetActive(true);
        app.RunFrames(60);
        return panel;
    }

    void Press(KeyCode key)
    {
        app.Get<InputSource>().Play().Tap(key).Run();
        // Half a second passes after the key, so that the callers see the settled state.
        app.RunFrames(30);
    }
}
