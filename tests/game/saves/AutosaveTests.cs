using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class AutosaveTests : IDisposable
{
    const int Delay = 60;

    readonly TestWorld world = new();
    readonly CircleSavesController saves;

    public AutosaveTests()
    {
        saves = world.Game.CircleSavesController;
        world.Game.mLevelName = "Camp";
    }

    static IEnumerable<int> Written => new[] { -5, -4, -3, -2, -1 }.Where(SaveGameLogic.SaveExist);

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_delay_begins_anew_with_each_achievement()
    {
        saves.Save();
        Wait(Delay - 5);
        saves.Save();
        Wait(Delay - 5);
        Assert.Empty(Written);
        Wait(10);
        Assert.Single(Written);
        Assert.Equal((false, Localization.Localize("notification.autosaved")), (saves.Waiting, world.Game.HUD.Log.Lines[^1]));
        saves.Save();
        saves.Reset();
        Wait(Delay + 5);
        Assert.Single(Written);
    }

    [Fact]
    public void The_oldest_slot_is_written_first()
    {
        var now = DateTime.Now;
        foreach (var (slot, hour) in new[] { (-3, 10), (-4, 9), (-5, 11) })
        {
            File.WriteAllText(SaveGameLogic.GetSaveGamePath(slot) + ".sg", "");
            File.SetLastWriteTime(SaveGameLogic.GetSaveGamePath(slot) + ".sg", now.Date.AddDays(-1).AddHours(hour));
        }
        foreach (var slot in new[] { -4, -3, -5, -4 })
        {
            saves.Save();
            Wait(Delay + 1);
            Assert.Equal(slot, Written.MaxBy(TimeOf));
        }
        world.Game.SetGameDifficult(Game.GameDifficult.Survive);
        saves.Save();
        Wait(Delay + 1);
        Assert.Contains(CircleSavesController.SurviveSlot, Written);
    }

    [Fact]
    public void A_new_game_leaves_the_last_one_its_save()
    {
        foreach (var (slot, hour) in new[] { (-3, 10), (-4, 9), (-1, 11) })
        {
            File.WriteAllText(SaveGameLogic.GetSaveGamePath(slot) + ".sg", $"{slot}");
            File.SetLastWriteTime(SaveGameLogic.GetSaveGamePath(slot) + ".sg", DateTime.Now.Date.AddDays(-1).AddHours(hour));
        }
        // A game with one life never writes where that save lies.
        world.Game.SetGameDifficult(Game.GameDifficult.Survive);
        saves.KeepLastGame();
        Assert.Equal([-4, -3, -1], Written);
        world.Game.SetGameDifficult(Game.GameDifficult.Normal);
        saves.KeepLastGame();
        saves.KeepLastGame();
        Assert.Equal([-5, -4, -3], Written);
        Assert.Equal("-1", File.ReadAllText(SaveGameLogic.GetSaveGamePath(-5) + ".sg"));
        saves.Save();
        Wait(Delay + 1);
        Assert.Equal(-4, Written.MaxBy(TimeOf));
    }

    [Fact]
    public void The_menu_can_always_continue_a_game()
    {
        world.Game.PlayerName = "Lotta";
        saves.BeginGame();
        saves.Save();
        Wait(Delay + 1);
        Assert.Equal([-1], Written);
        saves.Save();
        Wait(Delay + 1);
        Assert.Equal(2, Written.Count());

        // Another game leaves it there until it enters a level, also when it was left and loaded in between.
        world.Game.PlayerName = "Mara";
        saves.Save();
        Wait(Delay + 1);
        Assert.Equal("Lotta", NameIn(-1));
        Assert.True(saves.SaveLevel());
        Assert.Equal(("Mara", true), (NameIn(-1), Written.Any(x => NameIn(x) == "Lotta")));

        // Whoever goes back to an older save may want to return.
        var later = world.Game.worldTime.Time;
        world.Game.worldTime.SetStartWorldTime(0);
        Assert.True(saves.SaveLevel());
        Assert.Contains(Written, x => x != -1 && SaveGameLogic.GetSaveGameMetaInfo(x).time == later);

        // Timed saves go round past what is left of the first game.
        for (var i = 0; i < 4; i++)
        {
            saves.Save();
            Wait(Delay + 1);
        }
        Assert.Contains(Written, x => NameIn(x) == "Lotta");

        static string NameIn(int slot) => SaveGameLogic.GetSaveGameMetaInfo(slot).playerName;
    }

    [Theory]
    [InlineData("battle")]
    [InlineData("dialog")]
    [InlineData("splash")]
    [InlineData("pause")]
    [InlineData("blocker")]
    [InlineData("cinematic")]
    public void Nothing_is_caught_in_the_middle(string what)
    {
        var game = world.Game;
        var blocker = new SceneObject("Blocker") { Active = false };
        blocker.Add<AutosaveBlocker>();
        game.cameraControl = new SceneObject("Camera").Add<CameraControl>();
        Set(true);
        saves.Save();
        Wait(Delay + 5);
        Assert.Empty(Written);
        Set(false);
        Wait(Delay - 10);
        Assert.Empty(Written);
        Wait(10);
        Assert.Single(Written);

        void Set(bool on)
        {
            switch (what)
            {
                case "battle":
                    game.battle.InBattle = on;
                    break;
                case "dialog":
                    game.HUD.Dialog.mInDialog = on;
                    break;
                case "splash":
                    game.HUD.SetWaitState(on ? new PlayerHUD.LoadingWaitState(false, false, false, false) : null);
                    break;
                case "pause":
                    game.SetPaused(on);
                    break;
                case "blocker":
                    blocker.SetActive(on);
                    break;
                default:
                    game.cameraControl!.cinematicMode = on;
                    break;
            }
        }
    }

    [Fact]
    public void A_save_that_failed_is_not_called_one()
    {
        File.WriteAllText(Path.Combine(Files.DataFolder, "Progress"), "");
        saves.Save();
        Wait(Delay + 1);
        Assert.False(saves.Waiting);
        Assert.DoesNotContain(Localization.Localize("notification.autosaved"), world.Game.HUD.Log.Lines);
    }

    static DateTime TimeOf(int slot) => SaveGameLogic.GetSaveMetaSlotWriteTime(slot, out var time) ? time : default;

    void Wait(int seconds) => world.Test.App.RunFrames(seconds * 60);
}
