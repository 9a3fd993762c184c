namespace Zelk;

/// <summary>
/// Notes and questions that lie on top of a screen, or stand alone. Only the uppermost hears the keys, and whatever takes
/// a screen away takes them away first.
/// </summary>
sealed class TopWindows(PlayerHUD hud)
{
    /// <summary>A notice or a question of the game itself lies over everything, and takes every click.</summary>
    public bool IsAsked => hud.InfoMessage.IsShown || hud.m_MsgBox.IsShown;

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

    /// <summary>Takes the answer that stands there, where one was set: a code, a time, a number of pieces.</summary>
    public void Accept()
    {
        if (hud.m_Memo.IsShown)
            return;
        if (hud.m_BombTimer.IsShown)
            hud.m_BombTimer.Done();
        else if (hud.moveItem.IsShown)
            hud.moveItem.Done();
        else if (hud.pinMenu.IsShown)
            hud.pinMenu.Done();
    }

    /// <summary>Takes note of the notice, or says no to the question.</summary>
    public void Decline()
    {
        if (hud.InfoMessage.IsShown)
            hud.InfoMessage.OnOk();
        else if (hud.m_MsgBox.IsShown)
            hud.m_MsgBox.OnNo();
    }

    public void CancelAll()
    {
        while (AnyShown)
            CancelOne();
    }
}
