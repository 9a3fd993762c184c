/*
 * Keeps _perkModifications, the sum of what the character's perks add to each quantity, in step
 * with the perk set. The set's added and removed events lead to Book, which adds or takes back
 * each change of the perk. Amount settles how large a change is, for the bookings and for
 * GetPerksModification alike.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public sealed partial class CharacterProtoStats
{
    // A share is taken of what a formula gives now. Exactly that is given back, whatever the formula gives by then.
    readonly Dictionary<Perk, int> bookedShares = [];

    /// <summary>How much each perk of the character changes a quantity.</summary>
    public Dictionary<Perk, int> GetPerksModification(ModifyType type)
    {
        var found = new Dictionary<Perk, int>();
        foreach (var modifier in PerkModifier.All)
        {
            if (!PerksObservable.Contains(modifier.Perk))
                continue;
            var total = 0;
            foreach (var change in modifier.Changes)
                if (change.Kind == type)
                    total += Amount(modifier.Perk, change);
            if (total != 0)
                found.Add(modifier.Perk, total);
        }
        return found;
    }

    void OnPerkAdded(Perk perk) => Book(perk, 1);

    void OnPerkRemoved(Perk perk)
    {
        // The booking must be undone before the share is forgotten, or Amount would work out a new
        // one.
        Book(perk, -1);
        bookedShares.Remove(perk);
    }

    void Book(Perk perk, int sign)
    {
        if (Array.Find(PerkModifier.All, x => x.Perk == perk) is not { } modifier)
            return;
        foreach (var change in modifier.Changes)
            _perkModifications[(int)change.Kind].Inc(sign * Amount(perk, change));
    }

    int Amount(Perk perk, PerkModifier.Change change)
    {
        if (!change.IsShare)
            return change.Value;
        // Whole percent, cut towards zero: 10 percent of 85 books 8. The key is the perk alone, so
        // a perk can hold one share.
        if (!bookedShares.TryGetValue(perk, out var share))
            bookedShares[perk] = share = GetValueObservable(ModifyTypeToStatBinding[change.Kind]).Value * change.Value / 100;
        return share;
    }
}
