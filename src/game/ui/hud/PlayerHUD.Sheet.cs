namespace Zelk;

public sealed partial class PlayerHUD
{
    public CharStatsHUD m_CharStats = null!;

    /// <summary>On the way to the character sheet, where a level that was earned is taken.</summary>
    LevelUpHUD? _levelUp;

    public void ShowCharacter() => m_CharStats.Show();

    void NoticeLevelUp()
    {
        if (_levelUp == null)
            return;
        if (Game.World.HasLevelUp)
            _levelUp.Show();
        else
            _levelUp.Hide();
    }
}
