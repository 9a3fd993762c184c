using System.Diagnostics;
using Zelk.SaveLoad;
using static Zelk.EntityComponent;

namespace Zelk;

/// <summary>
/// Going from level to level. A request is only noted; the next frame stores the level that is left, clears it away and
/// begins to load the other.
/// </summary>
public sealed partial class Game
{
    readonly List<CharacterComponent> _teamMatesTemp = [];

    [NonSerialized]
    string? mNextLevelName;

    /// <summary>The object at which the party arrives; empty after a saved game was loaded.</summary>
    [NonSerialized]
    string mLevelEntrance = "";

    /// <summary>The next change of level begins with the header and the party of a saved game.</summary>
    [NonSerialized]
    bool mLoadPlayer;

    [NonSerialized]
    bool _autoSave;

    [NonSerialized]
    long _levelLoadStartTime;

    /// <summary>Whoever holds a time scroll up may change its length, and veto what waiting does.</summary>
    public List<OnScrollTime> onScrollTime { get; } = [];

    /// <summary>From the beginning of a change until the party stands in the new level.</summary>
    [field: NonSerialized]
    public bool IsLevelLoading { get; private set; }

    /// <summary>Asks for a level; of several requests in one frame the last one counts.</summary>
    public void NextLevel(string levelName, string entrance, bool levelOut, bool canAutoSave)
    {
        if (!WorkFolder.CanKeepLevel(levelName))
        {
            Zelk.Engine.Log.Error($"No level can be called '{levelName}': it would be stored in the place of something else.");
            return;
        }
        SendAnalyticEvent(
            "enter_level",
            new Dictionary<string, object> { ["level_id"] = levelName, ["from_level_id"] = mLevelName ?? "", ["enter_point"] = entrance },
            true,
            true,
            false);
        (mNextLevelName, mLevelEntrance) = (levelName, entrance);
        if (levelOut)
            Player?.LevelOut();
        _autoSave |= canAutoSave && Player is not null;
        GlobalEvents.PerformEvent(new PrepareNextLevel(levelName, entrance));
    }

    /// <summary>Called once a saved game lies in the work folder; the next frame takes it up.</summary>
    public void ClearDataOnLoad()
    {
        HUD.ShowLoadingSplash(true, false, false, false);
        worldTime.ClearTimers();
        mLevelName = "";
        mLoadPlayer = true;
        LastEncounterType = "";
    }

    /// <summary>Clears the level away before the main scene is loaded anew. Nothing is stored.</summary>
    public void ReleaseCurrentLevel()
    {
        Zelk.Engine.Log.Info("<color=green>ClearLevelData</color>");
        LeaveBattlesAndTalks();
        Reset();
        battle.Reset();
        ClearItems(SaveMask.Player);
        ClearItems(SaveMask.Level);
        HUD.Reset();
        CalmPlayer();
        ReleaseLevel();
        ResourceManager.ReleaseAllAddressables(AddressableKind.Dynamic);
        App.Current.Assets.DropUnused();
    }

    public static bool CheckIsInLevel(SceneObject transform) => transform.Root.Name == LevelObject;

    /// <summary>Destroys at once all that a save keeps under a mask.</summary>
    public static void ClearItems(SaveMask mask)
    {
        foreach (var component in GetAllEntities())
            if (component != null && component.GetMask() == mask)
                component.SceneObject.DestroyNow();
    }

    /// <summary>The step of each frame: takes up a request once nothing stands in its way.</summary>
    void UpdateNextLevel()
    {
        // A saved game names its level only once it is read.
        var wanted = mLoadPlayer || (mNextLevelName is not null && mNextLevelName != mLevelName);
        if (!wanted || IsLevelLoading || (PlayerCharacter is var player && player != null && !player.IsInited))
            return;
        (_levelLoadStartTime, IsLevelLoading) = (Stopwatch.GetTimestamp(), true);
        Zelk.Engine.Log.Info("<color=green>UpdateNextLevel</color>");
        LeaveBattlesAndTalks();
        HUD.ShowLoadingSplash(false, _autoSave, false, false);
        HUD.ResetHighlightButton();
        _autoSave = false;
        if (mLoadPlayer && !TryTakeUpSave())
            return;
        CalmPlayer();
        var left = mLevelName ?? "";
        if (left.Length > 0 && !StoreLevel(left))
            return;
        mLevelName = mNextLevelName;
        Reset();
        ClearItems(SaveMask.Level);
        ReleaseLevel();
        ResourceManager.ReleaseAllAddressables(AddressableKind.Dynamic);
        StartRoutine(LoadLevel(mLevelName!, mLevelEntrance, left));
        if (PlayerCharacter is var hero && hero != null)
            hero.InvalidateWeapon(false, null);
    }

    void LeaveBattlesAndTalks()
    {
        if (HUD.Dialog.mInDialog)
            HUD.Dialog.End();
        battle.UnRegisterAll();
        GetAllTeamMatesNoAlloc(_teamMatesTemp);
        foreach (var mate in _teamMatesTemp)
        {
            // One who was spoken to just now comes along.
            if (mate.InDialog)
                mate.OnDialogEnd();
            mate.OnLevelOut();
        }
        _teamMatesTemp.Clear();
        if (PlayerCharacter != null)
            Player!.SkipTurn(false);
        Surroundings.Current.Fog = false;
    }

    void CalmPlayer()
    {
        if (Player is not { } player)
            return;
        player.Reset();
        player.Stop(false);
        player.ResetManualTarget();
    }

    /// <summary>The old game is gone by then, so after a failure only the main menu is left.</summary>
    bool TryTakeUpSave()
    {
        try
        {
            TakeUpSave();
            return true;
        }
        catch (Exception e)
        {
            Zelk.Engine.Log.Exception(e);
            (mNextLevelName, mLevelName, IsLevelLoading) = (null, "", false);
            MainMenu.TellOfFailedLoad();
            HUD.GoToMainMenu();
            return false;
        }
    }

    /// <summary>The header names the level to go to.</summary>
    void TakeUpSave()
    {
        mLoadPlayer = false;
        Reset();
        battle.Reset();
        ClearItems(SaveMask.Player);
        ClearItems(SaveMask.Level);
        HUD.Reset();
        LoadGameLogic.LoadHeader(this, WorkFolder.FileAt(WorkFolder.HeaderFile));
        LoadItems(WorkFolder.FileAt(WorkFolder.PlayerFile), "");
        TakeUpPerkPoints();
    }

    /// <summary>Forgets what belongs to one level only.</summary>
    void Reset()
    {
        CacheGameData.Reset();
        onScrollTime.Clear();
        EncounterMapZone.activeZones.Clear();
        gameEvents.ResetEvents();
        StopStates();
        HUD.cellMarker.Clear();
        HUD.MovesCells.ClearZone();
        var grid = Pathfinder.Instance;
        if (grid != null)
            grid.ResetBusy();
        Player?.Reset();
    }
}
