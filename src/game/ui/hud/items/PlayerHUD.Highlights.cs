/*
 * Lights the inventory cells that suit an item, and the avatar for some kinds of item.
 * HighlightSlotForItem puts out the old marks, gathers the matching cells in _highlightSlot and
 * lights them together at the end. StopHighlightSlot walks the same list to put them out. The
 * avatar isn't in that list; it is switched directly through Inventory.
 */
namespace Zelk;

/// <summary>Marks the cells that an item fits.</summary>
public sealed partial class PlayerHUD
{
    [NonSerialized]
    readonly List<InventorySlot> _highlightSlot = [];

    public void HighlightSlotForItem(InventorySlot slot)
    {
        StopHighlightSlot();
        // Comes before the early return, so an empty cell or craft mode leaves the avatar dark
        // too.
        Inventory.SetAvatarHighlight(false);
        if (!Inventory.IsShown || Inventory.IsCraftMode || slot.Item is not { } item)
            return;
        switch (item)
        {
            case Uniform { Prototype: var clothes } uniform:
                if (clothes != null && Inventory.CheckUniformFit(uniform, clothes.UniformType))
                    AddHighlight(ZoneFor(clothes.UniformType));
                break;
            case Weapon weapon:
                if (Inventory.CheckWeaponFit(weapon))
                    HighlightMainSlots();
                // An empty weapon marks only the hands; one with rounds in it marks the avatar as
                // well, even if it fits no hand.
                if (weapon.Ammo is { Count: > 0 } loaded && loaded.Prototype != null)
                    HighlightAvatar();
                break;
            case Zelk.Memo or Explosive:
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
        // Only fills the list; the loop in HighlightSlotForItem does the lighting. On a gamepad
        // with MainItemIndex 1 that is SecondItem alone, with any other index MainItem alone.
        var byMouse = InputManager.InputType == InputType.KeyMouse;
        var second = CharacterSelectorHUD.GetCurrent().Character.MainItemIndex == 1;
        if (byMouse || second)
            AddHighlight(Inventory.SecondItem);
        if (byMouse || !second)
            AddHighlight(Inventory.MainItem);
    }

    public void HighlightAvatar() => Inventory.SetAvatarHighlight(true);

    InventoryDropZone ZoneFor(UniformType type) => type switch
    {
        UniformType.Cap => Inventory.CapItem,
        UniformType.Armor => Inventory.ArmorItem,
        UniformType.Backpack => Inventory.RucksackItem,
        _ => Inventory.MaskItem,
    };

    void AddHighlight(InventoryDropZone zone)
    {
        // A zone without a cell is left out, so the lighting loop can call each entry without a
        // check.
        if (zone != null && zone.Cell is var cell && cell != null)
            _highlightSlot.Add(cell);
    }
}
