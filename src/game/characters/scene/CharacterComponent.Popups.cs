using System.Numerics;

namespace Zelk;

/// <summary>Numbers and short words that rise over people.</summary>
public sealed partial class CharacterComponent
{
    const float WHOOP_POPUP_WAIT_TIME = 0.5f;

    /// <summary>Seconds of real time within which a text is close to the one before.</summary>
    const float WHOOP_POOUO_TIME_DIFFERENCE = 1;

    const float PopupGap = 0.25f;

    static readonly Vector2 PopupStep = new(20, 60);

    static double _lastTime = double.NegativeInfinity;

    [NonSerialized]
    int popupFrame;

    /// <summary>Texts that rose over this character in the present frame.</summary>
    [NonSerialized]
    int _whoopPopupCounter;

    /// <summary>Lets a text rise over the character; several of one frame come one after the other.</summary>
    public void WhoopPopup(string text, Color color, float wait, float speed)
    {
        if (!GameSettings.ShowWhoopPopup)
            return;
        if (popupFrame != Time.Frame)
            (popupFrame, _whoopPopupCounter) = (Time.Frame, 0);
        var small = Character.creatureProto is var body && body != null && body.creatureType == CreatureProto.CreatureType.SmallCreature;
        WhoopPopupPosition(text, color, Position + new Vector3(0, small ? 2 : 5, 0), wait + (_whoopPopupCounter * PopupGap), speed);
        _whoopPopupCounter++;
    }

    /// <summary>Lets a text rise from a place.</summary>
    public static void WhoopPopupPosition(string text, Color color, Vector3 point, float wait, float speed)
    {
        if (!GameSettings.ShowWhoopPopup)
            return;
        // The clock starts anew with the program only, so a time ahead of it is another run's.
        if (Time.RealNow >= _lastTime && Time.RealNow - _lastTime < WHOOP_POOUO_TIME_DIFFERENCE)
            wait += WHOOP_POPUP_WAIT_TIME;
        if (Game.World.HUD.WhoopPopup(text, point, color, wait) is not { } popup)
        {
            Log.Error("Something went wrong WhoopPopup is null");
            return;
        }
        (popup.Speed, popup.Step) = (speed, PopupStep);
        _lastTime = Time.RealNow;
    }
}
