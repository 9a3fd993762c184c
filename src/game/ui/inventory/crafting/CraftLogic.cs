using static Zelk.InventorySlot;

namespace Zelk;

/// <summary>
/// The rules by which things are made of others: after a recipe, or by trying what fits together.
/// What lies among the ingredients belongs to nobody's inventory, so every refresh of the bag gives it back.
/// </summary>
public sealed partial class CraftLogic
{
    public const int SLOTS_COUNT = 4;

    readonly InventoryDropZone?[] _dropZones = new InventoryDropZone?[SLOTS_COUNT];
    readonly InventorySlot[] _slots = new InventorySlot[SLOTS_COUNT];

    /// <summary>For each ingredient, which of its variants lies in the cell.</summary>
    readonly int[] _filledSlotsIndices = new int[SLOTS_COUNT];

    InventoryDropZone _craftItem = null!;
    Label? _craftChance;

    /// <summary>The chosen recipe; none while the player experiments.</summary>
    CraftProto? _craft;

    /// <summary>A refresh took back what the chosen recipe needs.</summary>
    bool _wantsRefill;

    public event Action<Item?, CraftStatus> OnCraftDone = (_, _) => { };

    public InventorySlot[] GetCraftInventorySlots => _slots;

    public void Init(
        InventoryHUD inventoryHud,
        InventoryDropZone ingredient1,
        InventoryDropZone ingredient2,
        InventoryDropZone ingredient3,
        InventoryDropZone ingredient4,
        InventoryDropZone craftItem,
        Label? craftChance)
    {
        (_dropZones[0], _dropZones[1], _dropZones[2], _dropZones[3]) = (ingredient1, ingredient2, ingredient3, ingredient4);
        for (var i = 0; i < SLOTS_COUNT; i++)
            _slots[i] = _dropZones[i]!.Cell!;
        (_craftItem, _craftChance) = (craftItem, craftChance);
        _craftItem.Enabled = false;
    }

    public void OnCraftChangeStart(InventoryHUD inventoryHud) => UnSubscribe(inventoryHud);

    public void OnCraftChangeStop(InventoryHUD inventoryHud) => Subscribe(inventoryHud);

    public void Enable(InventoryHUD inventoryHud) => Subscribe(inventoryHud);

    public void Disable(InventoryHUD inventoryHud)
    {
        (_crafts, _craft, _wantsRefill) = ([], null, false);
        ResetCraftInfoPanel(inventoryHud);
        _craftItemBtns.Clear();
        UnSubscribe(inventoryHud);
    }

    public void Destroy(InventoryHUD inventoryHud)
    {
        _filters.Clear();
        _craftItemBtns.Clear();
        Array.Clear(_dropZones);
        Array.Clear(_slots);
        (_craftItem, _craftChance) = (null!, null);
    }

    public void OnInventoryInvalidated(InventoryHUD inventoryHud, bool forceReset)
    {
        // Each ingredient that goes back refreshes the bag again.
        UnSubscribe(inventoryHud);
        ClearCraftSlots(inventoryHud);
        Subscribe(inventoryHud);
        _wantsRefill = _craft != null;
    }

    /// <summary>Once the bag is at rest, the chosen recipe takes what it needs again.</summary>
    public void Refill(InventoryHUD inventoryHud)
    {
        if (_wantsRefill)
            InvalidateCraftItemsInfo(inventoryHud, false);
    }

    void Subscribe(InventoryHUD inventoryHud)
    {
        UnSubscribe(inventoryHud);
        inventoryHud.OnInventoryInvalidated += OnInventoryInvalidated;
    }

    void UnSubscribe(InventoryHUD inventoryHud) => inventoryHud.OnInventoryInvalidated -= OnInventoryInvalidated;
}
