using System.Diagnostics.CodeAnalysis;

namespace Zelk;

/// <summary>Where widgets find their sounds. Screens that are shown outside the game are silent.</summary>
static class WidgetSounds
{
    public static bool TryGetHud([NotNullWhen(true)] out PlayerHUD? hud)
    {
        hud = Game.World == null ? null : Game.World.HUD;
        return hud != null;
    }

    public static void Play(AudioClip? clip)
    {
        if (TryGetHud(out var hud))
            hud.PlayUISound(clip);
    }

    public static PlayerHUD.ButtonSound OfButton(int index) => TryGetHud(out var hud) ? hud.GetButtonSound(index) : default;
}
