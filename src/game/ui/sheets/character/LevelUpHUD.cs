namespace Zelk;

/// <summary>Tells that the player has learned enough for another level.</summary>
public sealed class LevelUpHUD : Component
{
    public bool IsShow => SceneObject.Active;

    public void Show()
    {
        if (IsShow)
            return;
        Game.World.HUD.PlayUISound(Game.World.HUD.m_Sounds.m_LevelUp);
        SceneObject.SetActive(true);
    }

    public void Hide() => SceneObject.SetActive(false);
}
