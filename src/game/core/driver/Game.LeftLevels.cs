using Zelk.SaveLoad;
using static Zelk.EntityComponent;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>Lets the next visit to a level be like the first.</summary>
    public static void ResetLevel(string level)
    {
        Files.Delete(WorkFolder.FileAt(level + ".dat"));
        Files.Delete(WorkFolder.FileAt(level + ".fog"));
    }

    /// <summary>
    /// Some systems clean up where the game works, and the next save makes the folder anew. In play it is always there:
    /// whoever begins a game has left the scene before, and whoever loads one has filled it.
    /// </summary>
    internal void NoticeLostLevels()
    {
        if (!IsMainMenuMode && mLevelName != BeforeFirstLevel && !Directory.Exists(WorkFolder.Path))
            Msg(true, "notification.levels_lost");
    }

    /// <summary>Keeps a level for the party's return. When that fails, a full disk say, the party stays and nothing is lost.</summary>
    bool StoreLevel(string level)
    {
        NoticeLostLevels();
        try
        {
            SaveGameLogic.SaveItems(WorkFolder.FileAt(level + ".dat"), SaveMask.Level, true);
            SaveGameLogic.SaveFogOfWar(level, FogOfWar);
            return true;
        }
        catch (Exception e)
        {
            Zelk.Engine.Log.Exception(e);
            Stay(level);
            return false;
        }
    }

    void Stay(string level)
    {
        (mNextLevelName, IsLevelLoading) = (level, false);
        if (Player is not null)
            foreach (var mate in GetAllTeamMates())
                mate.OnLevelIn();
        HUD.GetLoadingWaitState?.SetShouldUpdate(true);
        Msg(true, "notification.save_error_1");
    }
}
