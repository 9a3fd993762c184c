namespace Zelk;

/// <summary>What shows in play how the player's character fares.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>The strip at the lower edge with the player's weapon.</summary>
    public BoardHUD Board = null!;

    public TurnSkipHUD? m_TurnSkip;

    /// <summary>All that tells of the player's character.</summary>
    SceneObject? _instruments;

    StatusHUD? _status;
    GeigerMobile? _geiger;
    ScannerMobile? _scanner;

    /// <summary>The map of the world has no use for a weapon.</summary>
    public void ShowPlayerMenu() => SetPlayerMenu(true);

    public void HidePlayerMenu() => SetPlayerMenu(false);

    /// <summary>For scripts and add-ons that have hidden the board.</summary>
    public void RestoreBoard() => SetPlayerMenu(!Game.World.IsOnWorldMap);

    internal SceneObject? Instruments => _instruments;

    bool HasInstruments => _instruments == null || _instruments.Active;

    void SetPlayerMenu(bool shown)
    {
        if (Board == null)
            return;
        Board.SceneObject.SetActive(shown);
        if (_highlightBtn == null)
            return;
        if (_highlightBtn.Get<UIConfigItem>().Exists(out var item))
            item.Show(shown);
        else
            _highlightBtn.SceneObject.SetActive(shown);
    }

    void ShowInstruments(bool shown)
    {
        if (_instruments != null)
            _instruments.SetActive(shown);
    }

    void RefreshBoard()
    {
        ShowInstruments(true);
        Board.Invalidate();
        if (_status != null)
            _status.Invalidate();
        if (_geiger != null)
            _geiger.Invalidate();
        if (_scanner != null)
            _scanner.Invalidate();
    }
}
