/*
 * Each step compares the current character's MainItemIndex with the numeric value of activeSlot,
 * so the order of the enum must match those indexes.
 */
namespace Zelk;

/// <summary>Marks the hand that acts.</summary>
public sealed class ActiveSlotHUD : Component
{
    ActiveSlot activeSlot;

    [NonSerialized]
    Graphic _image = null!;

    public enum ActiveSlot
    {
        Slot0,
        Slot1,
    }

    protected override void OnEnable() => _image = Get<Graphic>()!;

    protected override void OnStep() => _image.Enabled = CharacterSelectorHUD.GetCurrent().Character.MainItemIndex == (int)activeSlot;
}
