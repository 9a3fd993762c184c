/*
 * Draws the hit points at once and whenever ReceivedDamage reports. HP below 0 counts as 0, so -5
 * of 50 gives an empty bar.
 */
namespace Zelk;

/// <summary>Hit points, as many as are left.</summary>
public sealed class CharacterHealthView : CharacterGaugeView
{
    protected override void Show(CharacterComponent character)
    {
        Watch(character.Character.ReceivedDamage, Setup);
        Setup(character);
    }

    void Setup(CharacterComponent character)
    {
        var (left, most) = (Math.Max(character.Character.HP, 0), character.Character.Stats.HitPoints);
        Show((float)left / most, left, most);
    }
}
