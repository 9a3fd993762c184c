using Zelk.SaveLoad;

namespace Zelk;

/// <summary>The menu of a running game, which stands still meanwhile.</summary>
public sealed partial class PlayerHUD
{
    public SceneObject m_Menu = null!;
    public SceneObject? m_MenuButtons;
    public MsgBoxHUD m_MsgBox = null!;

    [NonSerialized]
    SlidingPanelHUD _menuSlidingPanel = null!;

    public void ShowMenu()
    {
        // The dead may look into their saves too, but not while their last picture is shown.
        if (!Game.World.WaitInput(false) || HasModal)
            return;
        // A gamepad opens it from there too.
        DeactivatePDA();
        DeactivateQuests();
        m_Menu.SetActive(true);
        TutorialOverlay.SetupButton();
        if (m_MenuButtons != null)
            m_MenuButtons.SetActive(true);
        Game.World.SetPaused(true);
        _menuSlidingPanel.Show();
    }

    public void CloseMenu() => _menuSlidingPanel.Hide(OnMenuClosed);

    /// <param name="then">Runs once the world is seen again.</param>
    public void CloseMenu(Action then) => _menuSlidingPanel.Hide(() =>
    {
        OnMenuClosed();
        then();
    });

    public void OnMenuClosed() => BackMenu();

    /// <summary>At once, without sliding out.</summary>
    public void BackMenu()
    {
        m_Menu.SetActive(false);
        TutorialOverlay.SetupButton();
        Game.World.SetPaused(false);
    }

    /// <summary>For add-ons that show something of their own in its place.</summary>
    public void EnableMainMenu(bool flag)
    {
        if (Game.World.MainMenuStorage.Exists(out var storage))
            storage.SetActive(flag);
    }

    /// <summary>For the player, who may not save at any time.</summary>
    public void SaveGame(int slotId)
    {
        var world = Game.World;
        if (world.Player is not { LockInput: false })
            return;
        if (FindSaveObstacle() is { } obstacle)
        {
            world.Msg(true, obstacle);
            return;
        }
        SaveGameLogic.SaveGame(world, slotId, true);
        BackMenu();
    }

    public void LoadGame(int slotId)
    {
        LoadGameLogic.LoadGame(Game.World, slotId);
        BackMenu();
    }

    /// <summary>Leaves for the main menu, and begins from there with the same person.</summary>
    public void NewGame()
    {
        var hasOneLife = Game.World.GetGameDifficult == Game.GameDifficult.Survive;
        m_MsgBox.Show(Localization.Localize(hasOneLife ? "exitmenu.one_life" : "exitmenu.new_game"), () =>
        {
            FreshStart.Ask();
            LeaveGame();
        }, null, Anchor.Top);
    }

    public void ToMainMenu() => m_MsgBox.Show(Localization.Localize("exitmenu.desc"), LeaveGame, null, Anchor.Top);

    /// <summary>The message that tells why the player may not save now; none when nothing speaks against it.</summary>
    internal static string? FindSaveObstacle()
    {
        var world = Game.World;
        if (world.GetGameDifficult == Game.GameDifficult.Survive)
            return "notification.you.cantsave.survive";
        if (!world.battle.InBattle)
            return null;
        if (world.GetGameDifficult > Game.GameDifficult.Normal)
            return "notification.you.cantsave.inbattle";
        if (world.IsPrologueMode)
            return "notification.you.cantsave.prologue";
        return world.PlayerCharacter.Exists(out var player) && world.battle.IsOwnTurn(player) ? null : "notification.you.cantsave.notplayerturn";
    }

    void LeaveGame()
    {
        Game.World.CircleSavesController.Reset();
        if (TrySaveOnlyLife())
            GoToMainMenu();
        else
            m_MsgBox.Show(DescribeLoss(), GoToMainMenu, Stay, Anchor.Top);
    }

    /// <summary>Whoever has one life can't save, so leaving does. False when there was something to save and it failed.</summary>
    internal bool TrySaveOnlyLife()
    {
        var world = Game.World;
        var saves = !world.IsMainMenuMode && !world.battle.InBattle && !Dialog.mInDialog && world.GetGameDifficult == Game.GameDifficult.Survive
            && world.PlayerCharacter.Exists(out var player) && !player.IsDead;
        if (!saves)
            return true;
        // What lies between two sides goes back first.
        CloseScreens();
        return SaveGameLogic.SaveGame(world, CircleSavesController.SurviveSlot, true);
    }

    void Stay()
    {
        FreshStart.Forget();
        BackMenu();
    }

    /// <summary>What it costs to leave without a save.</summary>
    static string DescribeLoss()
    {
        if (!SaveGameLogic.GetSaveMetaSlotWriteTime(CircleSavesController.SurviveSlot, out var saved))
            return Localization.Localize("exitmenu.all_lost");
        var since = Math.Max((DateTime.UtcNow - saved).TotalMilliseconds, TimeSpan.MillisecondsPerMinute);
        return Game.Format(Localization.Localize("exitmenu.unsaved"), Game.GetDateDiffByTime((long)since));
    }

    /// <summary>Nothing is saved.</summary>
    internal void GoToMainMenu()
    {
        var world = Game.World;
        BackMenu();
        ShowLoadingSplash(false, false, true, false);
        world.ReleaseCurrentLevel();
        TutorialOverlay.SetupButton();
        Scenes.Load("MainMenu");
    }
}
