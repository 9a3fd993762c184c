namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>A picture is whole for two units of its strength, before the last one fades.</summary>
    const float FadeFrom = 3;

    Picture m_LoadingSplash = null!;
    Picture m_LoadingSplashPicture = null!;
    Label m_LoadingSplashText = null!;
    Label m_LoadingSplashCenterText = null!;

    void ShowPicture(string path, float alpha)
    {
        m_LoadingSplashPicture.Sprite = ResourceManager.Load<Sprite>(path, ".png");
        m_LoadingSplashPicture.Color = Color.White with { A = alpha };
        m_LoadingSplashPicture.Enabled = true;
    }
}
