namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>The strip at the lower edge with the player's weapon.</summary>
    public BoardHUD Board = null!;

    public TurnSkipHUD? m_TurnSkip;
}
