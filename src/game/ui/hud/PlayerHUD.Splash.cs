/*
 * Keeps the parts of the loading picture, which OnCreate hands to Curtain through Link.
 */
namespace Zelk;

public sealed partial class PlayerHUD
{
    Picture m_LoadingSplash = null!;
    Picture m_LoadingSplashPicture = null!;
    Label m_LoadingSplashText = null!;
    Label m_LoadingSplashCenterText = null!;

    internal Curtain Curtain { get; } = new();
}
