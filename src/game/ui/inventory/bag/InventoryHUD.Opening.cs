/*
 * Opens and closes the inventory screen and keeps items from getting lost on the way. Show fills
 * the cells for a member, cleaning up first if the screen is already open. Close and Deactivate
 * both end in Leave, which returns crafting items, empties the cells and uncovers the world; only
 * Close charges action points. Each of them does nothing when the screen is hidden, so a repeated
 * call neither cleans up nor charges twice.
 */
using static Zelk.InventorySlot;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

public sealed partial class InventoryHUD
{
    /// <summary>Action points of the player's that a look into the bag costs.</summary>
    public const int Cost = 4;

    public void Show(CharacterComponent character)
    {
        Hud.DeactivateBarter();
        OnShow();
        // Cleaning up comes before the new member is selected, so that crafting items return to
        // the one shown until now.
        if (IsShown)
            Cleanup();
        else
        {
            SceneObject.SetActive(true);
            Hud.SetBlur(true, null, true);
            Hud.GetCanvasesStackedSwitcher.Push(CanvasKind.UI);
        }
        CharacterSelectorHUD.SetCharacter(character);
        PlyerTab.IsOn = true;
        LoadInventory();
        Ground.Show(Pile.Find());
        // Follows LoadInventory, which may still have to return items from these cells to their
        // crafter.
        EmptyCraftCells();
        Hud.PlayUISound(_soundOpen.Get());
        Game.World.gameEvents.OnInvetoryOpen();
        Game.World.TutorialController.HandleEvent(TutorialEvent.InventoryOpened);
    }

    public void Close()
    {
        if (!IsShown)
            return;
        Hud.PlayUISound(_sondClose.Get());
        Leave();
        if (Game.World.Player is { } player)
        {
            // The lock is lifted before the cost is taken. The player pays, whichever member was
            // on show.
            player.LockAP = 0;
            player.CharacterComponent.Character.AP -= Cost;
        }
        Game.World.TutorialController.HandleEvent(TutorialEvent.InventoryClosed);
    }

    /// <param name="delayed">Waits until nothing is dragged any more.</param>
    public void Hide(bool delayed)
    {
        if (!IsShown)
            return;
        // Only a wish is noted here, and the screen stays open for now.
        if (delayed)
            _requestHide = true;
        else
            Close();
    }

    /// <summary>Something else takes over the screen. Nobody is charged for what was cut short.</summary>
    public void Deactivate()
    {
        if (!IsShown)
            return;
        Leave();
        if (Game.World.Player is { } player)
            player.LockAP = 0;
    }

    /// <summary>The world behind comes back, and whatever opens next covers it anew.</summary>
    void Leave()
    {
        OnClose();
        Hud.TopWindows.CancelAll();
        Cleanup();
        HideCraftPictures();
        Hud.HideItemSlotInfo();
        Hud.itemInfo.CanShow(true);
        (_requestHide, _isScrolling, _invalidateClothes, _hasNewBody) = (false, false, false, false);
        SceneObject.SetActive(false);
        // Pops only its own kind of canvas: if another lies on top, the stack is left alone.
        if (Hud.GetCanvasesStackedSwitcher.Top() == CanvasKind.UI)
            Hud.GetCanvasesStackedSwitcher.Pop(CanvasKind.UI);
        Hud.SetBlur(false, null, true);
    }

    void Cleanup()
    {
        // Must come first, because CleanupSlots empties the crafting cells without keeping what
        // they hold.
        GiveCraftItemsBack();
        CloseCraft();
        CleanupSlots();
        Game.World.slotSelector.Clear();
    }

    /// <summary>Empties all cells, and puts into the world what was laid down.</summary>
    void CleanupSlots()
    {
        // Empties the cells only. The member stays dressed, since nothing but ApplySlots writes
        // cells back to the person.
        SetupPerson(null);
        EmptyCraftCells();
        Backpack.Clear();
        Pile.Leave();
    }

    void EmptyCraftCells()
    {
        foreach (var (zone, location) in CraftCells())
            zone.Cell!.Setup(null, location);
    }

    (InventoryDropZone Zone, LocationType Location)[] CraftCells() =>
    [
        (CraftItem, LocationType.CraftItem),
        (Ingredient1, LocationType.Ingredient1),
        (Ingredient2, LocationType.Ingredient2),
        (Ingredient3, LocationType.Ingredient3),
        (Ingredient4, LocationType.Ingredient4),
    ];
}
