/*
 * Hears of attempted thefts through an event whose handlers return a bool. OnTrySteal tests victim
 * and item against the filters, lets the script go on and returns denySteal.
 */
namespace Zelk;

/// <summary>Notices a theft before it happens, and may deny it.</summary>
public sealed class OnTryStealEventNode : EventNode
{
    string filterName = "";
    string filterItemName = "";
    bool denySteal;

    protected override void Listen(GameEvents events) => events.onTryStealEvent += OnTrySteal;

    protected override void Ignore(GameEvents events) => events.onTryStealEvent -= OnTrySteal;

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("filterName", ref filterName, always: true);
        keys.Text("filterItemName", ref filterItemName, always: true);
        keys.Flag("denySteal", ref denySteal);
    }

    bool OnTrySteal(CharacterComponent victim, Item? item)
    {
        if (filterName.Length > 0 && victim.Name != Expand(filterName))
            return false;
        // A missing item or prototype counts as an empty name, which a set filter never matches.
        if (filterItemName.Length > 0 && ((item?.Prototype).Exists(out var proto) ? proto.Name : "") != filterItemName)
            return false;
        // Happened does nothing when the node isn't waiting, yet denySteal is returned all the
        // same.
        Happened();
        return denySteal;
    }
}
