using System.Numerics;

namespace Zelk;

/// <summary>Tells why something can't be done where the player is looking, and in the log.</summary>
public sealed partial class PlayerHUD
{
    const float RefusalSeconds = 3;

    /// <summary>Without a tip, words belong nearer to whom they are about.</summary>
    const float OverHeads = 0.8f;

    static readonly Vector3 OverGround = new(0, 1, 0);
    static readonly Vector3 OverThings = new(0, 3, 0);

    /// <summary>Where the last one stands. The next one takes its place.</summary>
    [NonSerialized]
    SceneObject? refused;

    /// <param name="clicked">What can't be used, reached or struck. Without one the player's character has the words over it.</param>
    public void Refuse(string key, EntityComponent? clicked = null)
    {
        var over = clicked == null ? Game.World.PlayerCharacter : clicked;
        if (over == null)
            Game.World.Msg(true, key);
        else
            Refuse(key, over.Position, over is CharacterComponent who ? who.GetWhoopPosition * OverHeads : OverThings);
    }

    /// <param name="place">Where there is nothing but ground.</param>
    public void Refuse(string key, Vector3 place) => Refuse(key, place, OverGround);

    void Refuse(string key, Vector3 place, Vector3 above)
    {
        Game.World.Msg(true, key);
        // The windows of things repeat the log themselves.
        if (Inventory.IsShown || Barter.IsShown)
            return;
        if (refused == null)
            refused = new SceneObject("Refused");
        refused.Position = place;
        if (m_Whoop.AddText(Localization.Localize(key), above, refused, FailWhoopColor, false, 0, null) is not { } words)
            return;
        words.text.ShowTip(false);
        words.text.time = RefusalSeconds;
    }
}
