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

    /// <summary>Keeps a level for the party's return. When that fails, a full disk say, the party stays and nothing is lost.</summary>
    bool StoreLevel(string level)
    {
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
