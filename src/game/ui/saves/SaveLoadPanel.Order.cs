using System.Numerics;

namespace Zelk.SaveLoad;

/// <summary>The newest saves come first; who wants to save finds the free places before them.</summary>
public sealed partial class SaveLoadPanel
{
    const float ScrollSeconds = 1;

    readonly List<int> _slotsPriority = [];

    /// <summary>Brings a slot into view, with room for one before it, and lets it blink. For buttons of a layout.</summary>
    public void ScrollToSlot(int id)
    {
        if (!_slots.TryGetValue(id, out var slot))
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        var rect = RectNode.Of(slot.SceneObject)!;
        rect.GetCorners(corners);
        _slotGroupsRoot.TryGetLocalPoint(new Vector2(corners[1].X, corners[1].Y), out var top);
        var place = _slotGroupsRoot.AnchoredPosition with { Y = _slotGroupsRoot.LocalMax.Y - top.Y - rect.Size.Y };
        _slotGroupsRoot.AnchoredTo(place, ScrollSeconds).With(Ease.InOutCubic).Then(slot.Blink);
    }

    /// <summary>Puts the save of the last level first, whatever its age. For layouts that give it a place of its own.</summary>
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
