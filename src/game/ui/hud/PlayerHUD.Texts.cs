using System.Numerics;

namespace Zelk;

/// <summary>Texts over the world.</summary>
public sealed partial class PlayerHUD
{
    public WhoopHUD m_Whoop = null!;

    /// <summary>Lets somebody say something, or a place.</summary>
    /// <param name="pos">A place, or how far from the followed object.</param>
    public void Whoop(string text, Vector3 pos, SceneObject? tracking, Color textColor, Action<WhoopText?>? onEnd) =>
        m_Whoop.AddText(text, pos, tracking, textColor, false, 0, onEnd);

    /// <summary>Lets a text rise and fade, for instance a number; none when there are too many.</summary>
    public WhoopPopup? WhoopPopup(string text, Vector3 pos, Color textColor, float waitTime) =>
        m_Whoop.AddText(text, pos, null, textColor, true, waitTime, null)?.popup;

    public void WhoopPlayer(string text, Vector3 pos, Color textColor) =>
        Whoop(text, pos, Game.World.PlayerCharacter!.SceneObject, textColor, null);

    public void ResetWhoops() => m_Whoop.ClearAll();
}
