/*
 * Follows the character's toxin value and redraws the gauge on each change, as a share of
 * Toxic.MaxToxic with the amount cut to a whole number.
 */
namespace Zelk;

/// <summary>The dose of poison that somebody carries.</summary>
public sealed class CharacterToxicView : CharacterGaugeView
{
    protected override void Show(CharacterComponent character)
    {
        if (character.Character.Toxic is not { } toxins)
            return;
        Watch(toxins.ObservableValue, _ => Setup(toxins));
        Setup(toxins);
    }

    void Setup(Toxic toxins) => Show(toxins.Value / Toxic.MaxToxic, (int)toxins.Value, Toxic.MaxToxic);
}
