namespace Zelk;

public sealed partial class ItemMenuHUD
{
    /// <summary>Goes from entry to entry, for players without a pointer.</summary>
    /// <param name="step">1 down, -1 up.</param>
    public void ChooseNext(int step)
    {
        var entries = Entries();
        if (entries.Count == 0)
            return;
        var now = entries.FindIndex(x => x.menuType == m_Menu);
        if (now >= 0)
            entries[now].ControllerDeselect();
        var next = entries[now < 0 ? 0 : (now + step + entries.Count) % entries.Count];
        next.ControllerSelect();
        Choose(next.menuType);
    }
}
