using System.Globalization;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>A text that stands on an entry all the time: how likely a shot at that part of the body is to hit.</summary>
public sealed class ContextText : RingEntryText
{
    /// <summary>The text is written at once, whatever the flag says: there is no other place to keep it.</summary>
    public void SetTextData(string text, bool updateTextField)
    {
        if (_text != null)
            _text.Text = Localization.Localize(text);
    }

    public void ShowChance(CharacterComponent attacker, CharacterComponent target, Aim part)
    {
        var chance = attacker.ChanceToHit(target, GetAimAccuracy(part), IsHeadshot(part));
        SetTextData(chance.ToString(CultureInfo.InvariantCulture) + "%", true);
    }
}
