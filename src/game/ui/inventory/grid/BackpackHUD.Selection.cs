/*
 * Marks the chosen cell, shows its item panel and scrolls to cells by index. Requests come through
 * the callbacks that AddSlot gives each cell. Without an item panel the cell goes to InHand and
 * nothing is remembered here; both ways end in OnItemSelected. Select only scrolls and leaves the
 * chosen cell as it is.
 */
using System.Numerics;

namespace Zelk;

public partial class BackpackHUD
{
    /// <summary>
    /// Clear and RemoveSlot set this to null when they destroy the cell.
    /// </summary>
    [NonSerialized]
    InventorySlot? _selectedSlot;

    public void OnItemSelectionRequest(InventorySlot slot)
    {
        if (inventoryItemHUD == null)
        {
            Game.World.HUD.InHand.Ask(slot);
            OnItemSelected(slot, this);
            return;
        }
        if (_selectedSlot != null)
            _selectedSlot.SetSelectedState(false);
        _selectedSlot = slot;
        slot.SetSelectedState(true);
        inventoryItemHUD.SceneObject.SetActive(true);
        inventoryItemHUD.Show(slot);
        // Must follow the activation above, because only an active panel adds its height to the
        // content.
        InvalidateSizeBoundForInfoPanel();
        OnItemSelected(slot, this);
    }

    public void OnItemUnselectionRequest(InventorySlot slot) => DeselectCurrent();

    public void DeselectCurrent()
    {
        if (_selectedSlot == null)
            return;
        _selectedSlot.SetSelectedState(false);
        HideItemPanel();
        InvalidateSizeBoundForInfoPanel();
    }

    public bool HasSelected() => _selectedSlot != null;

    public bool IsSelected(InventorySlot slot) => _selectedSlot == slot;

    /// <summary>Scrolls until the cell is seen.</summary>
    public void Select(int i)
    {
        var slots = GetAllSlots();
        if (i < 0 || i >= slots.Count)
            return;
        if (i == 0)
        {
            // 1 is the top of the scroll range.
            Scroll.VerticalPosition = 1;
            return;
        }
        var (view, content) = (RectNode.Of(Scroll.SceneObject)!, Scroll.Content!);
        var cell = RectNode.Of(slots[i].SceneObject)!;
        if (!Matrix4x4.Invert(view.SceneObject.World, out var intoView))
            return;
        var middle = Vector3.Transform(new Vector3((cell.LocalMin + cell.LocalMax) / 2, 0), cell.SceneObject.World);
        var y = Vector3.Transform(middle, intoView).Y - view.LocalMin.Y;
        // y is the cell's middle above the view's lower edge. With a height of 400 and a cell of
        // 80, y = 420 lowers the content by 60 and y = 10 raises it by 30, so the cell just fits.
        var (height, half) = (view.Size.Y, cell.Size.Y / 2);
        var place = content.SceneObject.LocalPosition;
        if (y > height - half)
            content.SceneObject.LocalPosition = new Vector3(place.X, place.Y - (y - height) - half, 0);
        else if (y < half)
            content.SceneObject.LocalPosition = new Vector3(place.X, place.Y - y + half, 0);
    }

    /// <summary>The first cell is seen once the grid has found its size.</summary>
    public void SelectOnStart() => StartRoutine(SelectFirst());

    IEnumerator<Wait> SelectFirst()
    {
        yield return Wait.NextFrame;
        Select(0);
    }

    /// <summary>The panel lives inside the grid, hidden between showings.</summary>
    void TakeInItemPanel()
    {
        if (inventoryItemHUD == null || ReferenceEquals(inventoryItemHUD.SceneObject.Parent, View.SceneObject))
            return;
        // Clear moves the panel back here before destroying the view's children, or it would go
        // with the cells.
        _inventoryItemHudPreviousParent = inventoryItemHUD.SceneObject.Parent;
        inventoryItemHUD.SceneObject.SetParent(View.SceneObject, keepWorld: false);
        inventoryItemHUD.SceneObject.SetActive(false);
    }

    void HideItemPanel()
    {
        if (inventoryItemHUD != null)
            inventoryItemHUD.SceneObject.SetActive(false);
    }
}
