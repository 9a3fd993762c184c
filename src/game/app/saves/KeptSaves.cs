namespace Zelk.SaveLoad;

/// <summary>
/// The game writes its own slots by turns, and one key the quick slot, whoever plays. What somebody may want to go on with
/// moves out of the way first: the last and the farthest save of another game, and of a way that the player turned back from.
/// </summary>
static class KeptSaves
{
    static readonly int[] Written = [CircleSavesController.LevelSlot, -3, -4, -5, SaveGameLogic.QuickSlot];
    static readonly int[] Kept = [-6, -7, -8, -9, -10];

    /// <summary>How much is lost with what a slot holds.</summary>
    enum Worth
    {
        /// <summary>Its game has left it behind.</summary>
        Nothing,

        /// <summary>A free slot comes after those left behind, which keeps the player's list short.</summary>
        Free,

        /// <summary>The running game's best save, until the next one is there.</summary>
        Best,

        /// <summary>One way of a game that goes on elsewhere.</summary>
        Way,

        Game,
    }

    /// <summary>Before the running game, which the work folder holds by now, takes the slot.</summary>
    public static void MakeRoom(int slot)
    {
        if (!Written.Contains(slot) || !SaveGameLogic.SaveExist(slot))
            return;
        var running = SaveGameLogic.GetSaveGameMetaInternal(SaveGameLogic.ProgressPath);
        var saves = Written.Concat(Kept).ToDictionary(x => x, SaveGameLogic.GetSaveGameMetaInfo);
        var value = ValueOf(slot);
        var place = Kept.MinBy(ValueOf);
        if (value.Worth > Worth.Best && value.CompareTo(ValueOf(place)) > 0)
            SaveGameLogic.MoveSave(slot, place);

        // Of equal worth, the one that got least far goes.
        (Worth Worth, long Time) ValueOf(int x) => (WorthOf(saves[x]), saves[x].time);

        Worth WorthOf(SaveGameLogic.SaveGameMeta save)
        {
            if (save.IsEmpty)
                return Worth.Free;
            var isRunning = save.game == running.game;
            var game = saves.Values.Where(x => !x.IsEmpty && x.game == save.game).ToList();
            var isLast = game.MaxBy(x => x.lastModified) == save;
            if (isLast && !isRunning)
                return Worth.Game;
            if (!isLast && game.MaxBy(x => (x.time, x.lastModified)) != save)
                return Worth.Nothing;
            return isRunning && save.time <= running.time ? Worth.Best : Worth.Way;
        }
    }
}
