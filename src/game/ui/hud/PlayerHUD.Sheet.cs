namespace Zelk;

public sealed partial class PlayerHUD
{
    public CharStatsHUD m_CharStats = null!;

    public void ShowCharacter() => m_CharStats.Show();
}
