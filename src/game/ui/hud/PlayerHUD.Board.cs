namespace Zelk;

/// <summary>What shows in play how the player's character fares.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>The strip at the lower edge with the player's weapon.</summary>
    public BoardHUD Board = null!;

    public TurnSkipHUD? m_TurnSkip;

    StatusHUD? _status;
    GeigerMobile? _geiger;
    ScannerMobile? _scanner;

    void RefreshBoard()
    {
        Board.Invalidate();
        if (_status != null)
            _status.Invalidate();
        if (_geiger != null)
            _geiger.Invalidate();
        if (_scanner != null)
            _scanner.Invalidate();
    }
}
