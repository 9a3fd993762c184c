using Zelk.SaveLoad;
using static Zelk.EntityComponent;

namespace Zelk;

sealed partial class LevelChange
{
    public static void Forget(string level)
    {
        if (level.Length == 0 || Path.GetFileName(level) != level || !WorkFolder.CanKeepLevel(level))
        {
            Log.Error($"No level is called '{level}', so nothing is forgotten.");
            return;
        }
        Files.Delete(WorkFolder.FileAt(level + ".dat"));
        Files.Delete(WorkFolder.FileAt(level + ".fog"));
    }

    /// <summary>
    /// Some systems clean up where the game works, and the next save makes the folder anew. In play it is always there:
    /// whoever begins a game has left the scene before, and whoever loads one has filled it.
    /// </summary>
    public void NoticeLostLevels()
    {
        if (!game.IsMainMenuMode && game.mLevelName != Game.BeforeFirstLevel && !Directory.Exists(WorkFolder.Path))
            game.Msg(true, "notification.levels_lost");
    }

    /// <summary>Keeps a level for the party's return. When that fails, a full disk say, the party stays and nothing is lost.</summary>
    bool StoreLevel(string level)
    {
        NoticeLostLevels();
        try
        {
            SaveGameLogic.SaveItems(WorkFolder.FileAt(level + ".dat"), SaveMask.Level, true);
            SaveGameLogic.SaveFogOfWar(level, game.FogOfWar);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            Stay(level);
            return false;
        }
    }

    void Stay(string level)
    {
        (mNextLevelName, IsLoading) = (level, false);
        if (game.Player is not null)
            foreach (var mate in game.GetAllTeamMates())
                mate.OnLevelIn();
        game.HUD.GetLoadingWaitState?.SetShouldUpdate(true);
        game.Msg(true, "notification.save_error_1");
    }
}
