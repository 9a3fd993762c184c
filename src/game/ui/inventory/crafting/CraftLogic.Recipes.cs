/*
 * Builds, extends, filters and sorts the buttons of the known recipes. LoadCrafts makes the list
 * anew when it is out of date, with the experiment first and chosen, while ShowLearned only adds
 * the buttons that an open list lacks. The panel that tells about a recipe lives among the buttons
 * meanwhile, so it is borrowed from its parent and must be given back before they are destroyed.
 */
namespace Zelk;

// The list of what the player knows how to make.
public sealed partial class CraftLogic
{
    const string PROTO_NAME = "Proto";

    readonly List<CraftItemBtnHUD> _craftItemBtns = [];

    /// <summary>Only results of these kinds are listed; all, while there are none.</summary>
    readonly HashSet<string> _filters = [];

    /// <summary>
    /// All recipes there are, known or not. Empty means not loaded, as after Disable.
    /// </summary>
    CraftProto[] _crafts = [];
    bool _invalidateRecipes = true;

    /// <summary>The open list lacks a recipe.</summary>
    bool _hasLearned;

    /// <summary>
    /// Where the panel came from; null while it isn't borrowed.
    /// </summary>
    SceneObject? _craftInfoPreviousParent;

    /// <summary>The experiment first.</summary>
    public List<CraftItemBtnHUD> GetCraftItemButtons => _craftItemBtns;

    public CraftItemBtnHUD GetCraftItemBtn(int idx) => _craftItemBtns[idx];

    public void InvalidateRecipes() => _invalidateRecipes = _hasLearned = true;

    /// <summary>Adds what was learned while the list is open. What is chosen stays, and so do the filters.</summary>
    public void ShowLearned(InventoryHUD inventoryHud)
    {
        if (!_hasLearned)
            return;
        _hasLearned = false;
        foreach (var craft in _crafts)
            if (Game.World.HasRecipe(craft) && !_craftItemBtns.Exists(x => x.Proto == craft))
                AddRecipeItem(inventoryHud, craft);
        // The new buttons start out visible, so the filters have to be applied to them too.
        Filter();
    }

    public void LoadCrafts(InventoryHUD inventoryHud, bool forceLoad)
    {
        // The filters go even if the list itself is kept.
        _filters.Clear();
        // A list that is up to date is rebuilt only when forced and when no recipes are loaded.
        if (!_invalidateRecipes && !(forceLoad && _crafts.Length == 0))
            return;
        _craftItemBtns.Clear();
        _invalidateRecipes = _hasLearned = false;
        if (_crafts.Length == 0)
            _crafts = ResourceManager.LoadAll<CraftProto>("Entities/Craft", ResourceManager.EXT_ASSET);
        // The order matters: the panel leaves, the old buttons are destroyed, and then it comes
        // back for the new ones.
        ResetCraftInfoPanel(inventoryHud);
        inventoryHud.CraftContent.DestroyChildren();
        BorrowCraftInfoPanel(inventoryHud);

        var experiment = AddButton(inventoryHud, null, Localization.Localize("inventorymenu.experiment"));
        // Buttons are added in this order, so the easiest recipe comes right after the experiment.
        Array.Sort(_crafts, new CraftProtoChanceSorter());
        foreach (var craft in _crafts)
            if (Game.World.HasRecipe(craft))
                AddRecipeItem(inventoryHud, craft);
        // Chosen only now that the panel observes the buttons, so it hears of the selection.
        experiment.Activate();
        Subscribe(inventoryHud);
    }

    public void SortCraft(int mode, InventoryHUD inventoryHud)
    {
        if (inventoryHud.CraftInfoPanel.Exists(out var panel))
            panel.SceneObject.SetActive(false);
        var kind = Inventory.GetSortTypeName((Inventory.SortMode)mode);
        // Each kind is a switch: the first call adds it, the next takes it away, and with the last
        // one gone all recipes are shown again.
        if (!_filters.Remove(kind))
            _filters.Add(kind);
        Filter();
        _craftItemBtns.Sort(static (a, b) => CompareChances(a.Proto, b.Proto));
        // Each goes to the top, from the last to the first, so the buttons end up in the order of
        // the list, and the panel after them.
        for (var i = _craftItemBtns.Count - 1; i >= 0; i--)
            _craftItemBtns[i].SceneObject.SiblingIndex = 0;
        // The next LoadCrafts builds the list anew, without these filters.
        _invalidateRecipes = true;
    }

    void Filter()
    {
        // The experiment stays visible whatever the filters are.
        foreach (var button in _craftItemBtns)
            button.SceneObject.SetActive(button.Proto == null || _filters.Count == 0 || _filters.Contains(KindOf(button.Proto)));
    }

    /// <summary>What kind of thing a recipe makes, as the entity's class is called.</summary>
    static string KindOf(CraftProto craft)
    {
        var result = craft.result.Get();
        if (result == null)
            return "";
        var name = result.GetType().Name;
        // A class called WeaponProto gives "Weapon". The result must equal the name that SortCraft
        // puts into the filters.
        return name.EndsWith(PROTO_NAME, StringComparison.Ordinal) ? name[..^PROTO_NAME.Length] : name;
    }

    void AddRecipeItem(InventoryHUD inventoryHud, CraftProto craft)
    {
        var result = craft.result.Get();
        // A recipe whose result is missing gets no button.
        if (result != null)
            AddButton(inventoryHud, craft, result.Label);
    }

    CraftItemBtnHUD AddButton(InventoryHUD inventoryHud, CraftProto? craft, string text)
    {
        var made = inventoryHud.CraftItemTemplate.Instantiate(inventoryHud.CraftContent);
        made.GetInChildren<Label>(inactiveToo: true)!.Text = text;
        made.Get<Toggle>()!.Group = inventoryHud.CraftContent.Get<ToggleGroup>();
        var button = made.Get<CraftItemBtnHUD>()!;
        var panel = inventoryHud.CraftInfoPanel;
        button.Init(craft, panel == null ? null : panel.SceneObject);
        if (panel != null)
            panel.Observe(button);
        _craftItemBtns.Add(button);
        return button;
    }

    /// <summary>What tells about a recipe opens among the buttons, below the chosen one.</summary>
    void BorrowCraftInfoPanel(InventoryHUD inventoryHud)
    {
        var panel = inventoryHud.CraftInfoPanel;
        // If the panel is already among the buttons, going on would record their container as the
        // parent to return to.
        if (panel == null || panel.SceneObject.Parent == inventoryHud.CraftContent)
            return;
        _craftInfoPreviousParent = panel.SceneObject.Parent;
        panel.SceneObject.SetParent(inventoryHud.CraftContent, keepWorld: false);
        panel.SceneObject.SetActive(false);
    }

    /// <summary>It must not end with the buttons.</summary>
    void ResetCraftInfoPanel(InventoryHUD inventoryHud)
    {
        var panel = inventoryHud.CraftInfoPanel;
        if (_craftInfoPreviousParent != null && panel != null)
            panel.SceneObject.SetParent(_craftInfoPreviousParent, keepWorld: false);
        _craftInfoPreviousParent = null;
    }
}
