using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    internal Words Words { get; }

    internal bool IsMute => Character.CharProto.Exists(out var proto) && proto.HasSpecialty(CharacterProto.SpecialtyMask.Mute);

    /// <summary>Speaks a line over the head.</summary>
    public void Say(string text, Color color) => Words.Say(text, color);

    /// <summary>Lets a text rise over the character; several of one frame come one after the other.</summary>
    public void WhoopPopup(string text, Color color, float wait, float speed) => Words.Popup(text, color, wait, speed);

    /// <summary>Lets a text rise from a place.</summary>
    public static void WhoopPopupPosition(string text, Color color, Vector3 point, float wait, float speed) => Words.PopupAt(text, color, point, wait, speed);

    /// <summary>Somebody of the player's own side hit them.</summary>
    public void ShowFrendlyFireWhoop(CharacterComponent attacker) => Words.AnswerFriend(attacker);

    public void ShowCritHitWhoop(CharacterComponent attacker, Aim aim, bool drop, bool blind) => Words.AnswerCritical(attacker, aim, drop, blind);

    /// <param name="force">Surely, and not only now and then.</param>
    public void ShowHitWhoop(CharacterComponent attacker, Aim aim, bool force) => Words.AnswerHit(attacker, aim, force);

    /// <summary>Some can't keep it to themselves.</summary>
    public void ShowDodgeWhoop(CharacterComponent attacker) => Words.AnswerMiss(attacker);

    /// <summary>What a member of the party says when it is shoved aside; most have nothing to say.</summary>
    public void WhoopGiveway(CharacterComponent cc) => Words.GiveWay(cc);
}
