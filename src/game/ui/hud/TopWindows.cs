namespace Zelk;

/// <summary>
/// Notes and questions that lie on top of a screen, or stand alone. Only the uppermost hears the keys, and whatever takes
/// a screen away takes them away first.
/// </summary>
sealed class TopWindows(PlayerHUD hud)
{
    public bool AnyShown => hud.m_Memo.IsShown || hud.m_BombTimer.IsShown || hud.moveItem.IsShown || hud.pinMenu.IsShown;

    /// <summary>Closes the uppermost, as if the player had thought better of it.</summary>
    public void CancelOne()
    {
        if (hud.m_Memo.IsShown)
            hud.m_Memo.Close();
        else if (hud.m_BombTimer.IsShown)
            hud.m_BombTimer.Cancel();
        else if (hud.moveItem.IsShown)
            hud.moveItem.Cancel();
        else if (hud.pinMenu.IsShown)
            hud.pinMenu.Cancel();
    }

    public void CancelAll()
    {
        while (AnyShown)
            CancelOne();
    }
}
