namespace Zelk;

/// <summary>
/// Shows an inventory as a grid of cells. It doesn't own the items: whoever adds one to the inventory or takes one out
/// says so here too.
/// </summary>
public partial class BackpackHUD : Component
{
    /// <summary>The template of a cell.</summary>
    public Template ItemView = null!;

    public BackpackScroll Scroll = null!;

    /// <summary>Holds the cells.</summary>
    public RectNode View = null!;

    public int Column = 1;

    /// <summary>Opens below the chosen cell, where there is no room for it elsewhere.</summary>
    public MobileInventoryItemHUD? inventoryItemHUD;

    /// <summary>The location that all cells carry.</summary>
    public InventorySlot.LocationType Location;

    [NonSerialized]
    SceneObject? _inventoryItemHudPreviousParent;

    [NonSerialized]
    int _itemsCount;

    [field: NonSerialized]
    public event Action<InventorySlot, BackpackHUD> OnItemAdded = Ignore;

    [field: NonSerialized]
    public event Action<InventorySlot, BackpackHUD> OnItemRemoved = Ignore;

    [field: NonSerialized]
    public event Action<InventorySlot, BackpackHUD> OnItemSelected = Ignore;

    public void Show(Inventory inventory)
    {
        Clear();
        foreach (var item in inventory.GetItems())
            AddSlot(item);
        ApplyFilters();
        ScrollToStart();
        Invalidate();
    }

    public void Clear()
    {
        if (_inventoryItemHudPreviousParent != null && inventoryItemHUD != null)
            inventoryItemHUD.SceneObject.SetParent(_inventoryItemHudPreviousParent, keepWorld: false);
        View.SceneObject.DestroyChildren();
        (_selectedSlot, _itemsCount) = (null, 0);
        Scroll.Content!.SetHeight(0);
        SetSteps(0);
        InvalidateWeight(false);
        TakeInItemPanel();
    }

    public InventorySlot AddSlot(Item item)
    {
        var isMoney = item.Prototype == Game.World.m_MoneyProto && item.Prototype != null;
        var slot = ItemView.Instantiate(View.SceneObject).Get<InventorySlot>()!;
        InvalidateSizeBound();
        Scroll.RelativePosition = new(0, isMoney ? 1 : 0);
        slot.Setup(item, Location);
        slot.SetScrollRect(Scroll);
        slot.ItemSelectionRequest = OnItemSelectionRequest;
        slot.ItemUnselectionRequest = OnItemUnselectionRequest;
        InvalidateWeight(false);
        if (isMoney)
            slot.SceneObject.SiblingIndex = 0;
        OnItemAdded(slot, this);
        return slot;
    }

    public void RemoveSlot(InventorySlot slot)
    {
        if (Column == 2)
            CloseUp(slot.SceneObject.SiblingIndex);
        if (_selectedSlot == slot)
        {
            HideItemPanel();
            _selectedSlot = null;
        }
        slot.SceneObject.DetachAndDestroy();
        InvalidateSizeBound();
        InvalidateWeight(false);
        OnItemRemoved(slot, this);
    }

    /// <summary>Shows the items as they are now.</summary>
    public void Invalidate()
    {
        var slots = GetAllSlots();
        _itemsCount = slots.Count;
        foreach (var slot in slots)
            slot.Invalidate();
        ScrollStepsInvalidate();
        InvalidateWeight(false);
    }

    protected override void OnDisable()
    {
        _filters.Clear();
        StopWeightUpdate();
    }

    protected override void OnDestroy()
    {
        _filters.Clear();
        OnItemAdded = OnItemRemoved = OnItemSelected = Ignore;
    }

    static void Ignore(InventorySlot slot, BackpackHUD panel)
    {
    }

    /// <summary>In two columns, the cells below a removed one move up and those beside them stay.</summary>
    void CloseUp(int removed)
    {
        var slots = GetAllSlots();
        for (var i = removed + 1; i < slots.Count; i++)
            if (i % 2 == removed % 2)
                slots[i].SceneObject.SiblingIndex = i - 1;
    }
}
