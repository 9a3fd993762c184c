/*
 * Checks when the game saves by itself and which slot it takes. Save asks CircleSavesController
 * for an autosave, which is written once the delay has passed without a hindrance. Wait runs the
 * frames for that time, and Written and TimeOf look at the slots on disk to see what came of it.
 * Each test has its own TestWorld, whose level gets its name in the constructor.
 */
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class AutosaveTests : IDisposable
{
    /// <summary>
    /// In seconds. The tests wait a little less or a little more than this, so it has to agree with
    /// the delay of the controller.
    /// </summary>
    const int Delay = 60;

    readonly TestWorld world = new();
    readonly CircleSavesController saves;

    public AutosaveTests()
    {
        saves = world.Game.CircleSavesController;
        world.Game.mLevelName = "Camp";
    }

    /// <summary>
    /// Range takes a start and a count, so this looks at slots -10 to -1 and leaves out 0 and
    /// above.
    /// </summary>
    static IEnumerable<int> Written => Enumerable.Range(-10, 10).Where(SaveGameLogic.SaveExist);

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_delay_begins_anew_with_each_achievement()
    {
        saves.Save();
        Wait(Delay - 5);
        saves.Save();
        // The two waits make 110 seconds, but only 55 since the second Save, so nothing is written
        // yet. Ten more make 65.
        Wait(Delay - 5);
        Assert.Empty(Written);
        Wait(10);
        Assert.Single(Written);
        Assert.Equal((false, Localization.Localize("notification.autosaved")), (saves.Waiting, world.Game.HUD.Log.Lines[^1]));
        saves.Save();
        // Reset drops the request that is waiting, so no second slot appears.
        saves.Reset();
        Wait(Delay + 5);
        Assert.Single(Written);
    }

    [Fact]
    public void The_oldest_slot_is_written_first()
    {
        var now = DateTime.Now;
        // Empty files will do as slots, because the write time decides. Yesterday's hours make -4
        // the oldest, then -3, then -5. After these three have been written anew, -4 is the oldest
        // again, hence the fourth round.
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
        // This difficulty has a slot of its own, whatever the age of the others.
        world.Game.SetGameDifficult(Game.GameDifficult.Survive);
        saves.Save();
        Wait(Delay + 1);
        Assert.Contains(CircleSavesController.SurviveSlot, Written);
    }

    [Fact]
    public void Every_game_keeps_its_last_and_its_farthest_save()
    {
        // The same person each time. The second one goes back to an older save, and plays on from there.
        int[][] games = [[1, 2, 3], [1, 5, 9, 2, 3], [1, 9, 10, 11, 12, 13], [1, 2], [1, 2, 3, 4]];
        // Grows with each game and is checked in full after each, so a later game must not push
        // out the last or the farthest save of an earlier one. For 1, 5, 9, 2, 3 these are hours 3
        // and 9. Where both are the same save the pair is in twice, which does no harm to Except.
        var expected = new List<(string Game, long Hour)>();
        foreach (var hours in games)
        {
            // Player and level stay the same from row to row, so it is the new beginning in the
            // notebook that tells the games apart.
            world.Game.notebook.Deserialize(null);
            world.Game.notebook.BeginGame();
            foreach (var hour in hours)
            {
                world.Game.worldTime.SetStartWorldTime(hour * WorldTime.HourInMs);
                Assert.True(SaveGameLogic.SaveGame(world.Game, CircleSavesController.LevelSlot, false));
                saves.Save();
                Wait(Delay + 1);
            }
            // The test can't know beforehand what marks this game, so it reads the mark from the
            // newest save.
            var game = Saved(Written.MaxBy(TimeOf)).Game;
            expected.AddRange([(game, hours[^1]), (game, hours.Max())]);
            Assert.Empty(expected.Except(Written.Select(Saved)));
        }

        // The division cuts the time to whole hours, so minutes that pass on the clock during the
        // wait don't matter.
        static (string Game, long Hour) Saved(int slot) =>
            SaveGameLogic.GetSaveGameMetaInfo(slot) is var save ? (save.game, save.time / WorldTime.HourInMs) : default;
    }

    [Theory]
    [InlineData("battle")]
    [InlineData("dialog")]
    [InlineData("splash")]
    [InlineData("pause")]
    [InlineData("blocker")]
    [InlineData("cinematic")]
    [InlineData("meeting")]
    public void Nothing_is_caught_in_the_middle(string what)
    {
        var game = world.Game;
        // Made inactive, so that it does not hinder the other cases.
        var blocker = new SceneObject("Blocker") { Active = false };
        blocker.Add<AutosaveBlocker>();
        game.cameraControl = new SceneObject("Camera").Add<CameraControl>();
        Set(true);
        saves.Save();
        Wait(Delay + 5);
        Assert.Empty(Written);
        Set(false);
        // Time spent under the hindrance does not count. The delay begins when it ends: 50 seconds
        // are too few, 60 are enough.
        Wait(Delay - 10);
        Assert.Empty(Written);
        Wait(10);
        Assert.Single(Written);

        // Every name without a case of its own ends up at the cinematic mode, so a new InlineData
        // needs a new case here.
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
                case "meeting":
                    game.Player!.LockInput = on;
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
        // A file stands where the save needs its folder, so writing fails. The request is given up
        // all the same, and no success is announced.
        File.WriteAllText(Path.Combine(Files.DataFolder, "Progress"), "");
        saves.Save();
        Wait(Delay + 1);
        Assert.False(saves.Waiting);
        Assert.DoesNotContain(Localization.Localize("notification.autosaved"), world.Game.HUD.Log.Lines);
    }

    /// <summary>
    /// A slot without a readable time gets the earliest date there is and so can't win in MaxBy.
    /// </summary>
    static DateTime TimeOf(int slot) => SaveGameLogic.GetSaveMetaSlotWriteTime(slot, out var time) ? time : default;

    /// <summary>
    /// The app runs 60 frames to the second.
    /// </summary>
    void Wait(int seconds) => world.Test.App.RunFrames(seconds * 60);
}
