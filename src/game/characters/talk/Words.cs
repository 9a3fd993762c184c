using System.Numerics;

namespace Zelk;

/// <summary>
/// What players read of one character: numbers and words over its head, lines in the log. Rules say what happened, each
/// thing at its moment; keys, colours and the HUD are known here alone.
/// </summary>
sealed partial class Words(CharacterComponent owner)
{
    const float WHOOP_POPUP_WAIT_TIME = 0.5f;

    /// <summary>Seconds of real time within which a text is close to the one before.</summary>
    const float WHOOP_POOUO_TIME_DIFFERENCE = 1;

    const float PopupGap = 0.25f;

    static readonly Vector2 PopupStep = new(20, 60);

    static double _lastTime = double.NegativeInfinity;

    int popupFrame;

    /// <summary>Texts that rose over this character in the present frame.</summary>
    int _whoopPopupCounter;

    /// <summary>Speaks a line over the head.</summary>
    public void Say(string text, Tone tone) => Say(text, ColorOf(tone));

    public void Say(string text, Color color) => Game.World.HUD.Whoop(text, owner.GetWhoopPosition, owner.SceneObject, color, null);

    /// <summary>Says a text of the given key.</summary>
    public void Remark(string key) => Say(Localization.Localize(key), Tone.Plain);

    /// <summary>Players who want no texts over heads hear it said.</summary>
    void PopupOrRemark(string popup, string remark)
    {
        if (GameSettings.ShowWhoopPopup)
            Popup(Localization.Localize(popup), Tone.Plain);
        else
            Remark(remark);
    }

    public void Popup(string text, Tone tone, float wait = 0) => Popup(text, ColorOf(tone), wait, 1);

    public void Popup(string text, Color color, float wait, float speed)
    {
        if (!GameSettings.ShowWhoopPopup)
            return;
        if (popupFrame != Time.Frame)
            (popupFrame, _whoopPopupCounter) = (Time.Frame, 0);
        PopupAt(text, color, owner.Position + new Vector3(0, owner.IsSmallCreature ? 2 : 5, 0), wait + (_whoopPopupCounter * PopupGap), speed);
        _whoopPopupCounter++;
    }

    public static void PopupAt(string text, Tone tone, Vector3 point) => PopupAt(text, ColorOf(tone), point, 0, 1);

    public static void PopupAt(string text, Color color, Vector3 point, float wait, float speed)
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

    static Color ColorOf(Tone tone) => tone switch
    {
        Tone.Harm => PlayerHUD.RedWhoopColor,
        Tone.Warning => PlayerHUD.FrendlyFireWhoopColor,
        Tone.Healing => PlayerHUD.HealWhoopColor,
        Tone.Success => PlayerHUD.SuccessWhoopColor,
        Tone.Failure => PlayerHUD.FailWhoopColor,
        _ => PlayerHUD.DefaultWhoopColor,
    };
}
