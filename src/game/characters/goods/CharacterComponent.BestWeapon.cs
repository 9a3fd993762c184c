namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>In percent at arm's length, below which a weapon is not worth holding.</summary>
    const int GoodEnough = 36;

    const int EasyArmorClass = 5;
    const int RangedFirst = 10000;

    /// <summary>Whether a weapon can strike, with what is in the pockets if need be.</summary>
    public bool CheckRqWeapon(Weapon weapon, bool closeCombat)
    {
        var proto = weapon.Prototype;
        if (proto == null || (closeCombat && !proto.IsCloseCombat))
            return false;
        return proto.IsCloseCombat || weapon.AmmoProto == null || weapon.Ammo.Count > 0
            || (FindAmmo(weapon) is not null && Character.Stats.ActionPoints >= proto.GetAPCost(Character, ShotMode.Single));
    }

    /// <summary>Takes the best weapon into the hand; without a good one the hand stays empty.</summary>
    public bool CheckBestWeapon()
    {
        var best = FindBestWeapon();
        if (best is not null && Array.IndexOf(Character.MainItem, best) >= 0)
            return true;
        TakeInHand(best, best is not null && best.Prototype!.Collectable);
        InvalidateWeapon(false, null);
        Character.UpdateModifiers();
        return best is not null;
    }

    /// <summary>Puts back what the hand holds, and takes something out of the pockets instead.</summary>
    internal void TakeInHand(Item? next, bool whole)
    {
        var place = Character.MainItemIndex;
        if (Character.MainItem[place] is { } held)
            Character.Inventory.Add(held, false);
        Character.MainItem[place] = next is null ? null : TakeOut(next, whole);
    }

    Weapon? FindBestWeapon()
    {
        var close = AiCloseCombatMode;
        var all = Character.MainItem.Concat(Character.Inventory.GetItems()).OfType<Weapon>().Where(x => CheckRqWeapon(x, close)).ToList();
        var good = all.Where(x => x.GetChance(Character, ShotMode.Single, 0, EasyArmorClass) >= GoodEnough)
            .OrderByDescending(x => x.RawCostPerOne - (!close && x.Prototype!.IsCloseCombat ? RangedFirst : 0));
        return all.TrueForAll(x => x.Prototype!.IsCloseCombat) ? good.Where(x => HarmOf(x) > 0).MaxBy(HarmOf) : good.FirstOrDefault();

        int HarmOf(Weapon x) => x.Prototype!.CalcMidDamage(Character, ShotMode.Single);
    }

    /// <summary>One piece of a stack in the pockets, or the whole of it.</summary>
    T TakeOut<T>(T item, bool whole) where T : Item
    {
        if (!whole && item.Count > 1 && item.Clone() is T piece)
        {
            item.Count--;
            piece.Count = 1;
            Character.Inventory.InvalidateWeight();
            return piece;
        }
        Character.Inventory.Remove(item);
        return item;
    }
}
