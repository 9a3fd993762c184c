using Zelk.UI;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>A cell for an item, which can be dragged, used and asked about.</summary>
public partial class InventorySlot : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerLeave, IWheel
{
    public static readonly Color TransparentColor = new(0.5f, 0.5f, 0.5f, 0.5f);

    static readonly Color SeenColor = new(1, 1, 1, 0.3f);

    public bool CanDrag = true;

    /// <summary>Shows its price as a bare number beside the word for the currency.</summary>
    bool _tradeSlot;

    public Label? CountText;
    public Label? CaptionText;
    public Label? CostText;
    public Label? Cost;
    public Label? WeightText;

    public Picture Image = null!;

    /// <summary>Shown while the item that is being dragged fits here.</summary>
    public Graphic? Highlight;

    /// <summary>Marks notes that were read.</summary>
    public Graphic? Seen;

    public SceneObject? ShiftModeButton;

    /// <summary>What belongs into an empty cell.</summary>
    Graphic? _itemType;

    public SceneObject? Background;
    SceneObject? _backgroundNormal;

    bool disableSelection;

    ScrollView? _scroll;
    ScrollableButtonDragFixer? _dragFixer;
    EventGestureHandler? _gestureHandler;

    SlotInfoPanelPhone? _slotInfoPhone;

    /// <summary>Clothes weigh something, and some help to carry more. For cells of add-ons; the bag's own scale follows its list.</summary>
    WeightView? _weightView;

    /// <summary>The texts around the picture.</summary>
    SceneObject? _itemPanel;

    [NonSerialized]
    Item? _item;

    [NonSerialized]
    LocationType _location;

    /// <summary>The list that holds the cell decides what a selection means.</summary>
    [field: NonSerialized]
    public Action<InventorySlot>? ItemSelectionRequest { get; set; }

    [field: NonSerialized]
    public Action<InventorySlot>? ItemUnselectionRequest { get; set; }

    public Item? Item
    {
        get => _item;
        set
        {
            // Another item must not be dropped in place of the one that was taken along.
            if (_drag && !ReferenceEquals(_item, value))
                PutBack();
            _item = value;
            OnItemChanged(value);
        }
    }

    public LocationType Location
    {
        get => _location;
        set => _location = value;
    }

    /// <summary>Hears every item that the cell is given, also the same one again.</summary>
    [field: NonSerialized]
    public event Action<Item?> OnItemChanged = _ => { };

    /// <summary>The item was dropped somewhere.</summary>
    [field: NonSerialized]
    public event Action<InventorySlot> OnItemDragged = _ => { };

    [field: NonSerialized]
    public event Action? OnItemSet;

    public bool HasItem() => _item is not null;

    public bool HasValuesBeenSet(Item? item, LocationType loc) => ReferenceEquals(_item, item) && _location == loc;

    public void Setup(Item? item, LocationType loc)
    {
        Item = item;
        Location = loc;
        if (_itemType != null)
            _itemType.Enabled = item is null;
        if (item is null)
            ShowNothing();
        else
            ShowItem(item);
        if (_weightView != null)
            _weightView.StartSetup();
        OnItemSet?.Invoke();
    }

    public void SetupFrom(InventorySlot slot, LocationType loc) => Setup(slot.Item, loc);

    public void Invalidate() => Setup(Item, Location);

    public void SetScrollRect(ScrollView? scrollRect)
    {
        _scroll = scrollRect;
        if (_gestureHandler != null)
            _gestureHandler.SetScrollRect(scrollRect);
        if (_dragFixer != null)
            _dragFixer.SetScrollRect(scrollRect);
    }

    protected override void OnStart()
    {
        if (HasItem())
            SetShown(_itemType, false);
        SetShown(Highlight, false);
        SyncShiftModeButtonState();
        if (CanDrag && _gestureHandler != null)
        {
            _gestureHandler.OnPointerUpAction = OnPointerUp;
            _gestureHandler.OnClickAction = OnClick;
            _gestureHandler.OnDoubleClickAction = OnDoubleClick;
            _gestureHandler.OnLongPressAction = OnLongPress;
        }
        MakeSelection();
        if (disableSelection)
            Image.CatchesPointer = true;
    }
}
