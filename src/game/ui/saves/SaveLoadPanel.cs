using Zelk.Common;
using static Zelk.SaveLoad.SaveSlotHUD;

namespace Zelk.SaveLoad;

/// <summary>The slots to save into or to load from. It is built anew whenever it opens.</summary>
public sealed partial class SaveLoadPanel : Component
{
    /// <summary>Written on entering a level; nobody saves into it by hand.</summary>
    const int AUTO_SAVE_SLOT_ID = CircleSavesController.LevelSlot;

    const int LastManualSlot = 40;

    Template _slotTemplate = null!;
    SlotRangeBinding[] _slotsRanges = [];

    /// <summary>Holds all containers; it moves when a slot is scrolled to.</summary>
    RectNode _slotGroupsRoot = null!;

    ScrollView _scrollRect = null!;
    LocText _title = null!;

    /// <summary>Deletes the slot under the pointer.</summary>
    SaveRemoveHUD? _remover;

    /// <summary>Covers the list until it is in order.</summary>
    SceneObject? _waitScreen;

    /// <summary>Instead of a list without a single save to load.</summary>
    SceneObject? _noneYet;

    Button? _close;

    EventList _slotsUpdated = new();
    SceneObject[] _saveSpecificObjects = [];
    SceneObject[] _loadSpecificObjects = [];

    [NonSerialized]
    SlotMode _mode = SlotMode.Load;

    [NonSerialized]
    Dictionary<int, RectNode>? _slotContainerBinding;

    [NonSerialized]
    SaveSlotHUD? _selected;

    [NonSerialized]
    ObjectPool<SaveSlotHUD>? _slotPool;

    [NonSerialized]
    Routine? _loadSlotsCoroutine;

    /// <summary>Before the panel opens.</summary>
    public void SetLoadMode(bool isLoad)
    {
        _mode = isLoad ? SlotMode.Load : SlotMode.Save;
        _title.SetKeyValues(isLoad ? "load" : "save");
        foreach (var shown in _saveSpecificObjects)
            shown.SetActive(!isLoad);
        foreach (var shown in _loadSpecificObjects)
            shown.SetActive(isLoad);
    }

    /// <summary>There is one selection at a time.</summary>
    public void OnSlotSelected(SaveSlotHUD slot)
    {
        if (_selected != null && _selected != slot)
            _selected.DeSelect();
        _selected = slot;
    }

    protected override void OnEnable()
    {
        SetWaiting(false);
        _slotContainerBinding ??= Bind();
        if (_mode == SlotMode.Save && PlayerHUD.FindSaveObstacle() is { } obstacle)
        {
            Game.World.Msg(true, obstacle);
            SceneObject.SetActive(false);
            // The message shows in play.
            if (Game.World.HUD.m_Menu.Active)
                Game.World.HUD.CloseMenu();
            return;
        }
        _slotPool ??= new ObjectPool<SaveSlotHUD>(SlotFactory);
        CheckSlots();
        _scrollRect.VerticalPosition = 1;
    }

    protected override void OnDisable()
    {
        StopLoading();
        if (_selected != null)
            _selected.DeSelect();
        _selected = null;
        foreach (var slot in _slots.Values)
            PutAway(slot);
        _slots.Clear();
        _slotsPriority.Clear();
    }

    Dictionary<int, RectNode> Bind()
    {
        var binding = new Dictionary<int, RectNode>();
        foreach (var range in _slotsRanges)
            for (var slot = range.From; slot <= range.To; slot++)
                binding[slot] = range.Container;
        return binding;
    }

    void SetWaiting(bool waiting)
    {
        if (_waitScreen != null)
            _waitScreen.SetActive(waiting);
    }
}
