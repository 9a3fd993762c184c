/*
 * Connects the cells and drop zones of the bag to the world and to crafting. OnCreate subscribes
 * to clothes, tabs and crafting, OnStart gives the drop zones their handlers, and OnDestroy takes
 * back the crafting and clothes subscriptions. In between, OnStep polls: it follows a change of
 * member or body, the ground and the crafting cells, and an early return leaves the rest for a
 * later step. Flags such as _hasNewBody and _requestHide carry a decision from where it is made to
 * the step that can act on it.
 */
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

    public InventoryItemSwitch? PNVSwitch;

    /// <summary>The person, beside the bag.</summary>
    public SceneObject PlayerView = null!;

    public Toggle PlyerTab = null!;
    public Toggle CraftTab = null!;

    TeammateTabsBaseHUD? _tabs;
    FilterToggle? _filters;

    AudioClipRef _soundOpen = new();
    AudioClipRef _sondClose = new();

    /// <summary>Around the portrait, while what is dragged can be used.</summary>
    Graphic _avatarHighlightImage = null!;

    /// <summary>
    /// Holds the scrolling state that was last passed to itemInfo, so that OnStep can tell a change
    /// from a repetition.
    /// </summary>
    [NonSerialized]
    bool _isScrolling;

    /// <summary>Closes as soon as nothing is dragged any more.</summary>
    [NonSerialized]
    bool _requestHide;

    /// <summary>The panels were refreshed; true when the crafted thing was put away too.</summary>
    [field: NonSerialized]
    public event Action<InventoryHUD, bool> OnInventoryInvalidated = (_, _) => { };

    public InventoryHUD() => Pile = new GroundPile(this);

    /// <summary>
    /// InventorySlot.OnDoubleClick asks this: while it is true a double click does the obvious
    /// action, otherwise it moves the stack in a trade.
    /// </summary>
    public bool IsShown => SceneObject.Active;

    internal GroundPile Pile { get; }

    static PlayerHUD Hud => Game.World.HUD;

    public Inventory FindItemsOnGround() => Pile.Find();

    public void SetAvatarHighlight(bool highlight)
    {
        if (_avatarHighlightImage != null)
            _avatarHighlightImage.Enabled = highlight;
    }

    public void BeginItemDrag(InventorySlot slot)
    {
    }

    public void EndItemDrag(InventorySlot slot)
    {
    }

    public void ShowItemDesc(Item item)
    {
    }

    public void ShowItemDescToLog(Entity? item)
    {
        // Null, an entity that is no Item and an item without a prototype all fail the pattern, so
        // nothing is logged for them.
        if (item is Item { Prototype: var proto } && proto != null)
            Game.World.Log(proto.Description, true);
    }

    public void ShowPlayer()
    {
        PlayerView.SetActive(true);
        InvalidateInfo(true);
        HideCraft();
        TellDoubleClick();
    }

    protected override void OnCreate()
    {
        WatchClothes();
        if (_tabs != null)
        {
            _tabs.tabAction.Add(ShowOther, this);
            _tabs.tabActionItemDrop.Add(OnTeammateTabItemDrop);
        }
        CraftLogic.Init(this, Ingredient1, Ingredient2, Ingredient3, Ingredient4, CraftItem, CraftChance);
        CraftLogic.OnCraftDone += OnCraftDone;
        CraftInfo.OnItemChanged += OnItemChanged;
    }

    protected override void OnStart()
    {
        // Handlers are assigned, not added, so each zone has one at a time and a later assignment
        // replaces it.
        MainItem.OnDrop = OnDropMainItem;
        SecondItem.OnDrop = OnDropSecondItem;
        BackpackZone.OnDrop = OnDropBackpack;
        GroundZone.OnDrop = OnDropGround;
        RucksackItem.OnDrop = OnDropRucksackItem;
        ArmorItem.OnDrop = OnDropArmorItem;
        CapItem.OnDrop = OnDropCapItem;
        MaskItem.OnDrop = OnDropMaskItem;
        ConsumeZone.OnDrop = OnDropConsumable;
        Ingredient1.OnDrop = OnDropIngredient1Item;
        Ingredient2.OnDrop = OnDropIngredient2Item;
        Ingredient3.OnDrop = OnDropIngredient3Item;
        Ingredient4.OnDrop = OnDropIngredient4Item;
        CraftItem.OnDrop = OnDropCraftItem;
        // OnItemDragged is raised after EndItemDrag has returned true, so this hears only of a
        // result that was really dropped somewhere. The zone must have a cell here.
        CraftItem.Cell!.OnItemDragged += OnCraftItemDragged;
    }

    protected override void OnStep()
    {
        // The flag is set further down, so the screen closes one step after the body has changed,
        // before anything else is brought up to date.
        if (_hasNewBody)
        {
            Close();
            return;
        }
        // Loads first, so that the conditions and the pile below are handled after the change of
        // member.
        if (IsMemberGone || HasLetGo)
            LoadInventory();
        InvalidateCharacterConditions();
        Pile.Sync();
        // Somebody with another body would be out of the fight.
        if (_invalidateClothes && !Game.World.battle.InBattle && InvalidateClothes())
            _hasNewBody = true;
        // A cell that is given another item puts a dragged one back, so the crafting cells are
        // left alone while something is on its way.
        if (IsCraftMode && !Hud.ItemDragging)
        {
            CraftLogic.Refill(this);
            CraftLogic.ShowLearned(this);
        }
        // While the HUD has a wait state, a requested close and the scrolling check are put off;
        // the request stays set.
        if (Hud.HasWaitState)
            return;
        // The request outlives the drag and an open memo, and is cleared just before closing so
        // that it counts once.
        if (_requestHide && !Hud.ItemDragging && !Hud.Memo.IsShown)
        {
            _requestHide = false;
            Close();
            return;
        }
        // A list that moves under the pointer would show one item after the other.
        var moves = Backpack.Scroll.Velocity.Y != 0;
        // Only a change is passed on: a velocity going from 0 to 120 and later to 80 calls
        // CanShow(false) once, and the return to 0 calls CanShow(true) once.
        if (moves == _isScrolling)
            return;
        _isScrolling = moves;
        Hud.itemInfo.CanShow(!moves);
    }

    /// <summary>A list of somebody else's begins unfiltered.</summary>
    void ShowOther()
    {
        InvalidateCharacter();
        if (_filters != null)
            _filters.InvalidateSelection();
    }

    protected override void OnDestroy()
    {
        // Both crafting handlers are off before CraftLogic.Destroy runs, so nothing raised by it
        // reaches this screen through them.
        IgnoreClothes();
        CraftLogic.OnCraftDone -= OnCraftDone;
        CraftInfo.OnItemChanged -= OnItemChanged;
        CraftLogic.Destroy(this);
    }
}
