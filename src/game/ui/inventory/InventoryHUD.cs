namespace Zelk;

/// <summary>The screen of the party's goods: what a member wears, holds and carries, and what lies around.</summary>
public sealed partial class InventoryHUD : BaseTeamHUD
{
    public BackpackHUD Backpack = null!;
    public BackpackHUD Ground = null!;

    public InventoryDropZone MainItem = null!;
    public InventoryDropZone SecondItem = null!;
    public InventoryDropZone BackpackZone = null!;
    public InventoryDropZone GroundZone = null!;
    public InventoryDropZone RucksackItem = null!;
    public InventoryDropZone CapItem = null!;
    public InventoryDropZone ArmorItem = null!;
    public InventoryDropZone MaskItem = null!;

    /// <summary>The member's portrait, where things are used.</summary>
    public InventoryDropZone ConsumeZone = null!;

    public InventoryDropZone Ingredient1 = null!;
    public InventoryDropZone Ingredient2 = null!;
    public InventoryDropZone Ingredient3 = null!;
    public InventoryDropZone Ingredient4 = null!;
    public InventoryDropZone CraftItem = null!;

    /// <summary>What lies around, as long as the screen is open.</summary>
    [NonSerialized]
    Inventory? _groundInventory = new(null);

    /// <summary>The panels were refreshed; true when the crafted thing was put away too.</summary>
    [field: NonSerialized]
    public event Action<InventoryHUD, bool> OnInventoryInvalidated = (_, _) => { };

    public bool IsShown => SceneObject.Active;

    public bool IsCraftMode => false;

    public void Show(CharacterComponent character) => SceneObject.SetActive(true);

    public void Close() => SceneObject.SetActive(false);

    /// <param name="delayed">Waits until nothing is dragged any more.</param>
    public void Hide(bool delayed) => Close();

    /// <summary>Something else takes over the screen.</summary>
    public void Deactivate() => SceneObject.SetActive(false);

    public void LoadInventory() => _groundInventory?.InvalidateWeight();

    public void InvalidateBackpack()
    {
    }

    /// <summary>The member now wears and holds what the cells show.</summary>
    public void ApplySlots()
    {
    }

    /// <param name="forceReset">Puts a crafted thing into the backpack too.</param>
    public void InvalidateInfo(bool forceReset) => OnInventoryInvalidated(this, forceReset);

    public void SetAvatarHighlight(bool highlight)
    {
    }

    public void BeginItemDrag(InventorySlot slot)
    {
    }

    public void EndItemDrag(InventorySlot slot)
    {
    }

    public void InvalidateRecipes()
    {
    }
}
