using Zelk.UI.Utils;

namespace Zelk;

/// <summary>The character sheet: what a party member can do, and the points still to be spent. The game stands still behind it.</summary>
public sealed class CharStatsHUD : BaseTeamHUD
{
    /// <summary>Whom the views of the screen follow.</summary>
    CharacterComponetStorage? _storage;

    SpecTreeHUD? _perkTree;
    StatisticsHUD? _statistics;
    PerkChoiceHUD? _perkChoice;
    EditBoxHUD? _editBox;
    AudioClip? _soundOpen;
    AudioClip? _soundClose;

    /// <summary>What is learned in the tree may add to skills.</summary>
    [NonSerialized]
    bool _needResetValues;

    [NonSerialized]
    bool _pause;

    public bool IsShown => SceneObject.Active;

    public bool IsOpenPerkTree => _perkTree != null && _perkTree.IsOpen;

    public void Show()
    {
        var world = Game.World;
        if (IsShown || world.Player is not { LockInput: false } || !world.WaitInput(true))
            return;
        CharacterSelectorHUD.Reset();
        FollowCurrent();
        world.HUD.SetBlur(true, Close, true);
        world.HUD.GetCanvasesStackedSwitcher.Push(CanvasesSwitcher.CanvasKind.UI);
        SceneObject.SetActive(true);
        ResetValues();
        while (world.HasLevelUp)
            world.NextXPLevel();
        world.HUD.PlayUISound(_soundOpen);
        _pause = true;
        world.SetPaused(true);
    }

    public void Hide()
    {
        if (!IsShown)
            return;
        // A lesson about the sheet goes with it; it would stop the world for ever.
        Game.World.HUD.TutorialOverlay.Hide();
        // Before another member is selected: what was learned there is for the one who is shown.
        while (TurnBack())
        {
        }
        CharacterSelectorHUD.Reset();
        SceneObject.SetActive(false);
        var hud = Game.World.HUD;
        hud.GetCanvasesStackedSwitcher.Pop(CanvasesSwitcher.CanvasKind.UI);
        hud.SetBlur(false, null, true);
        if (_pause)
        {
            _pause = false;
            Game.World.SetPaused(false);
        }
        hud.PlayUISound(_soundClose);
    }

    public void Close() => Hide();

    public void ClosePerkTree()
    {
        if (_perkTree != null)
            _perkTree.Close();
    }

    public void CloseStatistics()
    {
        if (_statistics != null)
            _statistics.Close();
    }

    /// <summary>Closes the page that covers the sheet.</summary>
    /// <returns>Whether there was one.</returns>
    public bool TurnBack()
    {
        if (_editBox != null && _editBox.IsShown)
            _editBox.OnNo();
        else if (IsOpenPerkTree)
            ClosePerkTree();
        else if (_statistics != null && _statistics.IsOpen())
            CloseStatistics();
        else if (_perkChoice != null && _perkChoice.IsOpen)
            _perkChoice.Close();
        else
            return false;
        return true;
    }

    public void SwapCharacter()
    {
        CharacterSelectorHUD.SwapCharacter();
        InvalidateCharacter();
    }

    public override void InvalidateCharacter()
    {
        FollowCurrent();
        foreach (var portrait in SceneObject.GetAllInChildren<AvaHUD>(inactiveToo: true))
            portrait.Invalidate();
        if (IsOpenPerkTree)
            _perkTree!.Invalidate();
        ResetValues();
    }

    /// <summary>Points spent so far can't be taken back any more.</summary>
    public void ResetValues()
    {
        foreach (var row in SceneObject.GetAllInChildren<ValueRowHUD>(inactiveToo: true))
            row.Reset();
        _needResetValues = false;
    }

    void FollowCurrent()
    {
        if (_storage != null)
            _storage.CharacterComponent.Set(CurrentCharacter);
    }

    protected override void OnStep()
    {
        if (IsOpenPerkTree)
            _needResetValues = true;
        else if (_needResetValues)
            ResetValues();
    }
}
