/*
 * After each step, hands the entities that the player's selection highlights to pooled labels, in
 * the order found. A label is made only when the pool runs short, and is later switched off, not
 * destroyed.
 */
namespace Zelk;

/// <summary>Names all that lies on the ground while the player looks for loot.</summary>
public sealed class HighlightedView : Component
{
    readonly TakenPlaces places = new();

    Template _template = null!;

    [NonSerialized]
    List<HighlightedObjectView> _items = [];

    /// <summary>Nothing was found the last time.</summary>
    [NonSerialized]
    bool _wasZero = true;

    public HighlightedObjectView CreateItem() => _template.Instantiate(SceneObject).Get<HighlightedObjectView>()!;

    protected override void OnAfterStep()
    {
        if (Game.World.Player is not { } player)
            return;
        var found = player.Selection.GetHighlights();
        // One empty pass still goes through after a full one, to switch the old labels off.
        if (found.Count == 0 && _wasZero)
            return;
        var (known, used) = (_items.Count, 0);
        places.Clear();
        foreach (var entity in found)
        {
            if (entity is not ItemComponent || entity == null)
                continue;
            if (used == _items.Count)
                _items.Add(CreateItem());
            var label = _items[used++];
            label.SceneObject.SetActive(true);
            label.SetTarget(entity);
            // Needs the position that SetTarget has just given; a label hidden there takes no
            // room.
            label.MakeRoom(places);
        }
        _wasZero = used == 0;
        // With five known and three used, the last two are switched off.
        for (var i = used; i < known; i++)
            _items[i].Disable();
    }

    protected override void OnDisable()
    {
        foreach (var label in _items)
            if (label != null)
                label.Disable();
    }
}
