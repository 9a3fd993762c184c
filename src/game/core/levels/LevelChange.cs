using System.Diagnostics;
using Zelk.SaveLoad;
using static Zelk.EntityComponent;

namespace Zelk;

/// <summary>
/// Going from level to level. A request is only noted; the next frame stores the level that is left, clears it away and
/// begins to load the other.
/// </summary>
sealed partial class LevelChange(Game game)
{
    readonly List<CharacterComponent> _teamMatesTemp = [];

    string? mNextLevelName;

    /// <summary>The object at which the party arrives; empty after a saved game was loaded.</summary>
    string mLevelEntrance = "";

    /// <summary>The next change of level begins with the header and the party of a saved game.</summary>
    bool mLoadPlayer;

    bool isReadingSave;

    bool _autoSave;

    /// <summary>What was asked for while a level was loading. Whoever is to hear of it is only there afterwards.</summary>
    (string Level, string Entrance, bool LevelOut, bool CanAutoSave)? postponed;

    long _levelLoadStartTime;

    public bool IsLoading { get; private set; }

    /// <summary>The party has come from elsewhere, and a picture still hides where it stands.</summary>
    internal bool IsArriving => mLevelEntrance.Length > 0 && game.HUD.HasWaitLoading;

    /// <summary>A saved game was loaded, and a picture still hides where the party stands.</summary>
    internal bool IsResuming => mLevelEntrance.Length == 0 && game.HUD.HasWaitLoading;

    /// <summary>A saved game is about to take the place of this one, whose fights end without a word.</summary>
    internal bool IsGivingUp => mLoadPlayer;

    public void Request(string levelName, string entrance, bool levelOut, bool canAutoSave)
    {
        if (!WorkFolder.CanKeepLevel(levelName))
        {
            Log.Error($"No level can be called '{levelName}': it would be stored in the place of something else.");
            return;
        }
        if (IsLoading && !isReadingSave)
        {
            postponed = (levelName, entrance, levelOut, canAutoSave);
            return;
        }
        game.SendAnalyticEvent(
            "enter_level",
            new Dictionary<string, object> { ["level_id"] = levelName, ["from_level_id"] = game.mLevelName ?? "", ["enter_point"] = entrance },
            true,
            true,
            false);
        (mNextLevelName, mLevelEntrance) = (levelName, entrance);
        if (levelOut)
            game.Player?.LevelOut();
        _autoSave |= canAutoSave && game.Player is not null;
        GlobalEvents.PerformEvent(new PrepareNextLevel(levelName, entrance));
    }

    public void RequestSave()
    {
        // Its window closes before the picture covers all windows.
        EndTalk();
        game.HUD.ShowLoadingSplash(true, false, false, false);
        game.worldTime.ClearTimers();
        game.mLevelName = "";
        mLoadPlayer = true;
        postponed = null;
        game.LastEncounterType = "";
    }

    public void ReleaseCurrentLevel()
    {
        Log.Detail("<color=green>ClearLevelData</color>");
        postponed = null;
        LeaveBattlesAndTalks();
        Reset();
        game.battle.Reset();
        ClearItems(SaveMask.Player);
        ClearItems(SaveMask.Level);
        game.HUD.Reset();
        CalmPlayer();
        ReleaseLevel();
        ResourceManager.ReleaseAllAddressables(AddressableKind.Dynamic);
        App.Current.Assets.DropUnused();
    }

    public static void ClearItems(SaveMask mask)
    {
        foreach (var component in Game.GetAllEntities())
            if (component != null && component.GetMask() == mask)
                component.SceneObject.DestroyNow();
    }

    /// <summary>The step of each frame: takes up a request once nothing stands in its way.</summary>
    public void Update()
    {
        if (!IsLoading && postponed is var (level, entrance, levelOut, canAutoSave))
        {
            postponed = null;
            Request(level, entrance, levelOut, canAutoSave);
        }
        // A saved game names its level only once it is read.
        var wanted = mLoadPlayer || (mNextLevelName is not null && mNextLevelName != game.mLevelName);
        if (!wanted || IsLoading || (game.PlayerCharacter.Exists(out var player) && !player.IsInited))
            return;
        (_levelLoadStartTime, IsLoading) = (Stopwatch.GetTimestamp(), true);
        Log.Detail("<color=green>UpdateNextLevel</color>");
        if (!mLoadPlayer)
            TendWhoIsLeft();
        LeaveBattlesAndTalks();
        game.HUD.ShowLoadingSplash(false, _autoSave, false, false);
        game.HUD.ResetHighlightButton();
        _autoSave = false;
        if (mLoadPlayer && !TryTakeUpSave())
            return;
        CalmPlayer();
        var left = game.mLevelName ?? "";
        if (left.Length > 0 && !StoreLevel(left))
            return;
        game.mLevelName = mNextLevelName;
        Reset();
        ClearItems(SaveMask.Level);
        ReleaseLevel();
        ResourceManager.ReleaseAllAddressables(AddressableKind.Dynamic);
        game.StartRoutine(LoadLevel(game.mLevelName!, mLevelEntrance, left));
        if (game.PlayerCharacter.Exists(out var hero))
            hero.InvalidateWeapon(false, null);
    }

    /// <summary>Who is left in a fight has time for its wounds, so that to shoot once and run, again and again, leads nowhere.</summary>
    void TendWhoIsLeft()
    {
        foreach (var fighter in game.battle.Fighters)
            if (!fighter.IsPlayerOrTeammate && !fighter.IsDead)
                fighter.Character.HP += (fighter.Character.Stats.HitPoints - fighter.Character.HP) / 2;
    }

    void EndTalk()
    {
        if (game.HUD.Dialog.mInDialog)
            game.HUD.Dialog.End();
    }

    void LeaveBattlesAndTalks()
    {
        EndTalk();
        game.battle.UnRegisterAll();
        game.GetAllTeamMatesNoAlloc(_teamMatesTemp);
        foreach (var mate in _teamMatesTemp)
        {
            // One who was spoken to just now comes along.
            if (mate.InDialog)
                mate.OnDialogEnd();
            mate.OnLevelOut();
        }
        _teamMatesTemp.Clear();
        if (game.PlayerCharacter != null)
            game.Player!.SkipTurn(false);
        Surroundings.Current.Fog = false;
    }

    void CalmPlayer()
    {
        if (game.Player is not { } player)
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
            Log.Exception(e);
            (mNextLevelName, game.mLevelName, IsLoading, isReadingSave) = (null, "", false, false);
            MainMenu.TellOfFailedLoad();
            game.HUD.GoToMainMenu();
            return false;
        }
    }

    /// <summary>The header names the level to go to.</summary>
    void TakeUpSave()
    {
        mLoadPlayer = false;
        Reset();
        game.battle.Reset();
        ClearItems(SaveMask.Player);
        ClearItems(SaveMask.Level);
        game.HUD.Reset();
        game.TutorialController.Forget();
        isReadingSave = true;
        LoadGameLogic.LoadHeader(game, WorkFolder.FileAt(WorkFolder.HeaderFile));
        isReadingSave = false;
        game.LoadItems(WorkFolder.FileAt(WorkFolder.PlayerFile), "");
        game.TakeUpPerkPoints();
    }

    /// <summary>Forgets what belongs to one level only.</summary>
    void Reset()
    {
        CacheGameData.Reset();
        game.onScrollTime.Clear();
        EncounterMapZone.activeZones.Clear();
        game.gameEvents.ResetEvents();
        game.StopStates();
        game.HUD.cellMarker.Clear();
        game.HUD.MovesCells.ClearZone();
        var grid = Pathfinder.Instance;
        if (grid != null)
            grid.ResetBusy();
        game.Player?.Reset();
    }
}
