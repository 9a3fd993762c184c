namespace Zelk.SaveLoad;

/// <summary>The newest saves come first; who wants to save finds the free places before them.</summary>
public sealed partial class SaveLoadPanel
{
    const float ScrollSeconds = 1;

    readonly List<int> _slotsPriority = [];

    /// <summary>Brings a slot into view and lets it blink.</summary>
    public void ScrollToSlot(int id)
    {
        if (!_slots.TryGetValue(id, out var slot))
            return;
        var (list, container) = (_slotGroupsRoot.SceneObject, _slotContainerBinding![id].SceneObject);
        var y = container.LocalPosition.Y - slot.SceneObject.LocalPosition.Y - RectNode.Of(slot.SceneObject)!.Size.Y;
        list.LocalMoveTo(list.LocalPosition with { Y = y }, ScrollSeconds).With(Ease.InOutCubic).Then(slot.Blink);
    }

    /// <summary>Puts the save of the last level first, whatever its age.</summary>
    public void LayoutAutoSaveSlots()
    {
        if (_slots.TryGetValue(AUTO_SAVE_SLOT_ID, out var slot) && !slot.IsEmpty)
            slot.SceneObject.SiblingIndex = 0;
        PlaceByPriority();
    }

    /// <summary>Free places, which have no date, go to the front one by one: the first of them must come last.</summary>
    void SortSlots() => _slotsPriority.Sort((one, other) => (_slots[other].ModifiedTime, other).CompareTo((_slots[one].ModifiedTime, one)));

    void EnableInLoadMode() => PlaceByPriority();

    void PlaceByPriority()
    {
        foreach (var slot in _slotsPriority)
            PlaceLast(_slots[slot]);
    }

    void EnableInSaveMode()
    {
        foreach (var id in _slotsPriority)
        {
            var slot = _slots[id];
            if (slot.IsEmpty && slot.IsEditable)
            {
                slot.ShowForce = true;
                slot.SceneObject.SiblingIndex = 0;
            }
            else
                PlaceLast(slot);
        }
    }

    static void PlaceLast(SaveSlotHUD slot) => slot.SceneObject.SiblingIndex = int.MaxValue;
}
