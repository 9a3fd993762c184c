/*
 * Lights up the places in the bag that suit an item, chiefly while it is dragged.
 * HighlightSlotForItem clears the old marks, collects fitting cells in a list and then lights them
 * all; StopHighlightSlot walks the same list to put them out. The avatar is not in the list: its
 * mark is switched at once and has to be cleared separately.
 */
namespace Zelk;

/// <summary>Marks the cells that an item fits.</summary>
sealed partial class ItemInHand
{
    /// <summary>
    /// Holds what is lit now, so a cell missing from it would never be put out.
    /// </summary>
    readonly List<InventorySlot> _highlightSlot = [];

    public void HighlightSlotForItem(InventorySlot slot)
    {
        StopHighlightSlot();
        Bag.SetAvatarHighlight(false);
        // The old marks are already gone here, so an empty slot or craft mode simply leaves
        // nothing marked.
        if (!Bag.IsShown || Bag.IsCraftMode || slot.Item is not { } item)
            return;
        switch (item)
        {
            case Uniform { Prototype: var clothes } uniform:
                if (clothes != null && Bag.CheckUniformFit(uniform, clothes.UniformType))
                    AddHighlight(ZoneFor(clothes.UniformType));
                break;
            case Weapon weapon:
                if (Bag.CheckWeaponFit(weapon))
                    HighlightMainSlots();
                // Separate from the fit check: a loaded weapon that cannot be held can still be
                // unloaded on the avatar.
                if (weapon.CanUnload)
                    HighlightAvatar();
                break;
            case Memo or Explosive:
                HighlightAvatar();
                break;
            case Consumable:
                HighlightAvatar();
                HighlightMainSlots();
                break;
            default:
                HighlightMainSlots();
                break;
        }
        foreach (var fitting in _highlightSlot)
            fitting.DoHighlight(true);
    }

    public void StopHighlightSlot()
    {
        foreach (var slot in _highlightSlot)
            if (slot != null)
                slot.DoHighlight(false);
        _highlightSlot.Clear();
    }

    /// <summary>Both hands for the mouse; a gamepad reaches only the one that acts.</summary>
    public void HighlightMainSlots()
    {
        // With a gamepad and item index 1 only SecondItem is added; with the mouse both are.
        var byMouse = InputManager.InputType == InputType.KeyMouse;
        var second = CharacterSelectorHUD.GetCurrent().Character.MainItemIndex == 1;
        if (byMouse || second)
            AddHighlight(Bag.SecondItem);
        if (byMouse || !second)
            AddHighlight(Bag.MainItem);
    }

    public void HighlightAvatar() => Bag.SetAvatarHighlight(true);

    InventoryDropZone ZoneFor(UniformType type) => type switch
    {
        UniformType.Cap => Bag.CapItem,
        UniformType.Armor => Bag.ArmorItem,
        UniformType.Backpack => Bag.RucksackItem,
        _ => Bag.MaskItem,
    };

    /// <summary>
    /// Only collects; the loop at the end of HighlightSlotForItem does the lighting.
    /// </summary>
    void AddHighlight(InventoryDropZone zone)
    {
        if (zone != null && zone.Cell.Exists(out var cell))
            _highlightSlot.Add(cell);
    }
}
