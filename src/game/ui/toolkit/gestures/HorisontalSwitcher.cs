/*
 * Fills a row of pages from the save slots below the container and turns them by swipes.
 * UpdateSlots rebuilds pages and dots on every enabling, and the Carousel moves them. The first
 * drag event that shows a direction sets _action, which sends the later ones to the Carousel or to
 * the surrounding list until OnEndDrag resets it. A click goes to the slot of the active page.
 */
using Zelk.SaveLoad;
using Zelk.UI;

namespace Zelk;

/// <summary>Saves as pages side by side, the newest first, to swipe through with a finger. Upright gestures scroll the list around them.</summary>
public sealed partial class HorisontalSwitcher : FullDragHandler
{
    [NonSerialized]
    readonly List<RectNode> _pages = [];

    RectNode _container = null!;
    ScrollView? _scroll;

    [NonSerialized]
    Carousel? _carousel;

    [NonSerialized]
    GestureAction _action;

    /// <summary>In the list around it, while there is a page.</summary>
    [NonSerialized]
    float height;

    public enum GestureAction
    {
        Idle,
        Swiping,
        Scrolling,
    }

    /// <summary>
    /// Made on first use, and handed the very lists that UpdateSlots empties and refills.
    /// </summary>
    Carousel Carousel => _carousel ??= new(_container, _pages, _pins, _activeIndication, _inactiveIndication);

    bool CanSwipe => _pages.Count > 1;

    public void UpdateSlots()
    {
        Carousel.EndSnap();
        ClearPins();
        _pages.Clear();
        var slots = _container.SceneObject.GetAllInChildren<SaveSlotHUD>();
        // Comparing b with a puts the latest time first.
        slots.Sort((a, b) => b.ModifiedTime.CompareTo(a.ModifiedTime));
        var width = Get<RectNode>()!.Size.X;
        if (_container.Get<Grid>().Exists(out var grid))
            grid.Cell = grid.Cell with { X = width };
        foreach (var slot in slots)
        {
            if (slot.IsEmpty)
                continue;
            var page = slot.Get<RectNode>()!;
            page.Size = page.Size with { X = width };
            _pages.Add(page);
            AddPin();
        }
        // The greatest height seen is kept, because the item's own is set to 0 when there are no
        // pages. With 120 once seen, an empty list takes 0 and the next save brings 120 back.
        if (Get<LayoutItem>().Exists(out var room))
        {
            // Without pages the list goes on as if it were not there.
            height = MathF.Max(height, room.Height);
            room.Height = _pages.Count == 0 ? 0 : height;
        }
        // Saves may have gone since the last time.
        Carousel.Show(_pages.Count == 0 ? 0 : Carousel.Active % _pages.Count, _pages.Count);
        // A single page gets a dot too, but it stays unlit.
        if (CanSwipe)
            _pins[Carousel.Active].Color = _activeIndication;
    }

    public override void OnDrag(PointerEvent e)
    {
        if (_action == GestureAction.Idle)
            Decide(e);
        else if (_action == GestureAction.Swiping && CanSwipe)
            Carousel.Drag(e);
        else if (_action == GestureAction.Scrolling && _scroll != null)
            _scroll.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (_action == GestureAction.Swiping && CanSwipe)
            Carousel.EndDrag();
        else if (_action == GestureAction.Scrolling && _scroll != null)
            _scroll.OnEndDrag(e);
        _action = GestureAction.Idle;
    }

    public override void OnPointerClick(PointerEvent e)
    {
        // The bound also covers an empty list, where the active index 0 has no page.
        if (!e.Dragging && Carousel.Active < _pages.Count)
            _pages[Carousel.Active].SceneObject.Get<SaveSlotHUD>()!.HandleClick();
    }

    protected override void OnEnable() => UpdateSlots();

    protected override void OnDisable() => Carousel.EndSnap();

    /// <summary>
    /// Leaves _action idle until the finger is more than 5 pixels from where it pressed. A way of
    /// (8, 6) has a level share of 0.8, above 0.6, and swipes; (5, 12) has about 0.38 and scrolls.
    /// With one page a sideways gesture is still taken as a swipe, so it moves neither pages nor
    /// list.
    /// </summary>
    void Decide(PointerEvent e)
    {
        if (GestureDirection.IsSideways(e) is not { } sideways)
            return;
        _action = sideways ? GestureAction.Swiping : GestureAction.Scrolling;
        // The list gets its begin only now, so it hears nothing of a gesture that goes sideways.
        if (!sideways && _scroll != null)
            _scroll.OnBeginDrag(e);
        if (sideways && CanSwipe)
            Carousel.BeginDrag(e);
    }
}
