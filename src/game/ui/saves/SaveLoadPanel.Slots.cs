/*
 * Decides which slots get a widget and fills them over several frames. CheckSlots queues the
 * wanted slots, taking new widgets from the pool and putting unwanted ones away, then starts
 * LoadSlots, which reads, sorts and places one after another behind the wait screen. _slots and
 * _slotsPriority hold the same ids and must change together, since sorting looks up the widget of
 * each id. StopLoading has to come before a new check, as both use the one queue.
 */
using static Zelk.SaveLoad.SaveSlotHUD;

namespace Zelk.SaveLoad;

/// <summary>Which slots there are. In each frame one more save is read.</summary>
public sealed partial class SaveLoadPanel
{
    readonly Dictionary<int, SaveSlotHUD> _slots = [];
    readonly List<SaveSlotHUD> _slotsForLoad = [];

    /// <summary>Looks at all slots again.</summary>
    public void CheckSlots()
    {
        StopLoading();
        SetWaiting(true);
        foreach (var slot in _slotContainerBinding!.Keys)
        {
            // Saving offers the bound slots even when free, except the automatic one; the quick
            // slot, like the slots in load mode, needs an existing save.
            if (_mode == SlotMode.Save && slot != SaveGameLogic.QuickSlot ? slot != AUTO_SAVE_SLOT_ID : SaveGameLogic.SaveExist(slot))
                _slotsForLoad.Add(_slots.TryGetValue(slot, out var known) ? known : GetNewSlot(slot));
            else if (_slots.Remove(slot, out var gone))
            {
                PutAway(gone);
                _slotsPriority.Remove(slot);
            }
        }
        // The lowest bound number without a widget gets one: with saves in 1, 2 and 4, load mode
        // adds slot 3, which Invalidate keeps hidden while it is empty.
        for (var slot = 1; slot <= LastManualSlot; slot++)
        {
            if (_slots.ContainsKey(slot) || !_slotContainerBinding.ContainsKey(slot))
                continue;
            var free = GetNewSlot(slot);
            free.ShowForce = false;
            _slotsForLoad.Insert(0, free);
            break;
        }
        if (IsActive)
            _loadSlotsCoroutine = StartRoutine(LoadSlots());
    }

    IEnumerator<Wait> LoadSlots()
    {
        yield return Wait.NextFrame;
        while (_slotsForLoad.Count > 0)
        {
            var slot = _slotsForLoad[0];
            _slotsForLoad.RemoveAt(0);
            slot.SetMode(_mode);
            slot.Setup();
            // Setup has just set the date that sorting compares. Placing may set ShowForce, which
            // Invalidate reads, and the fade needs an active widget, so this order matters.
            SortSlots();
            if (_mode == SlotMode.Load)
                EnableInLoadMode();
            else
                EnableInSaveMode();
            slot.Invalidate();
            if (!slot.IsEmpty)
                slot.FadeIOut();
            // Free places cost no time, and there may be forty.
            if (!slot.IsEmpty)
                yield return Wait.NextFrame;
        }
        _slotsUpdated.Raise();
        // By then each slot has found its place.
        yield return Wait.NextFrame;
        _loadSlotsCoroutine = null;
        SetWaiting(false);
        Begin();
    }

    /// <summary>A gamepad begins at the first slot. Where there is none, it can only leave.</summary>
    void Begin()
    {
        var first = _slotGroupsRoot.SceneObject.GetInChildren<Selectable>();
        if (_noneYet != null)
            _noneYet.SetActive(first == null);
        if (first == null)
            first = _close;
        if (first != null)
            first.Select();
    }

    void StopLoading()
    {
        _loadSlotsCoroutine?.Stop();
        _loadSlotsCoroutine = null;
        _slotsForLoad.Clear();
        SetWaiting(false);
    }

    SaveSlotHUD GetNewSlot(int slotId)
    {
        var slot = _slotPool!.Get()!;
        slot.SceneObject.SetParent(_slotContainerBinding![slotId].SceneObject, keepWorld: false);
        slot.SceneObject.LocalScale = System.Numerics.Vector3.One;
        slot.SceneObject.SetActive(false);
        slot.SetSlotID(slotId);
        _slots[slotId] = slot;
        _slotsPriority.Add(slotId);
        return slot;
    }

    SaveSlotHUD SlotFactory()
    {
        var slot = _slotTemplate.Instantiate(_slotGroupsRoot.SceneObject).Get<SaveSlotHUD>()!;
        // Subscribed on creation, not in GetNewSlot, so a reused widget does not report twice.
        slot.onSelected += OnSlotSelected;
        slot.onRemoved += Begin;
        if (slot.Get<PlayScrollSound>().Exists(out var clicks))
            clicks.SetScroll(_scrollRect.VerticalBar);
        if (slot.SceneObject.GetInChildren<SaveMonitorHUD>(inactiveToo: true).Exists(out var monitor))
            monitor.menu = _remover;
        return slot;
    }

    /// <summary>
    /// Leaves _slots alone because OnDisable calls it while walking through them; callers remove
    /// the entry. ShowForce would otherwise outlive the stay in the pool.
    /// </summary>
    void PutAway(SaveSlotHUD slot)
    {
        slot.SceneObject.SetActive(false);
        slot.CleanUp();
        slot.ShowForce = false;
        _slotPool!.Release(slot);
    }
}
