namespace Zelk;

public sealed partial class AIControl
{
    const int ThrowChance = 50;
    const int ThrowChanceOnTheWay = 75;

    /// <summary>Has put a grenade away in this turn, since it would have done more harm than good.</summary>
    bool hasThoughtBetter;

    /// <summary>Decides whether this turn's attack is a throw, and takes the grenade into the hand for it.</summary>
    public void CheckGrenade()
    {
        var request = mGrenadeRequest;
        request.needToThrow = false;
        request.grenade = FindGrenade();
        if (request.grenade is { Prototype: var proto } grenade && proto != null)
        {
            request.needToThrow = true;
            var range = proto.Single.GetRange(CharacterComponent.HasPerk(CharacterStats.Perk.SP_Throw)) * Pathfinder.CellSize;
            request.target = GetBestTarget(range, false, false);
            if (request.needToThrow)
            {
                request.needToThrow = request.target != null && CanReach(grenade, proto, request.target) && IsWorthIt(proto);
                if (request.needToThrow)
                    TakeGrenade(grenade);
                return;
            }
        }
        SwitchFromGrenade();
    }

    /// <summary>After a throw the hand goes back to what it held.</summary>
    public void SwitchFromGrenade()
    {
        if (!IsGrenade(Own.Weapon))
            return;
        Own.MainItemIndex = 1 - Own.MainItemIndex;
        if (IsGrenade(Own.Weapon) && CharacterComponent.CheckBestWeapon() && IsGrenade(Own.Weapon) && Own.MainItem[Own.MainItemIndex] is { } held)
        {
            Own.Inventory.Add(held, false);
            Own.RemoveMainItem();
        }
        CharacterComponent.InvalidateWeapon(false, null);
    }

    /// <summary>From here, among all who stand around the target now.</summary>
    bool IsGoodThrow(CharacterComponent target, WeaponProto proto) =>
        !IsInBlast(proto, target, CharacterComponent._cell.X, CharacterComponent._cell.Y) && RateBlast(target, proto).Sum > LeastBlast;

    /// <summary>Once a turn: the choice of a weapon can lead back to the grenade for ever.</summary>
    void ThinkBetterOfThrow()
    {
        mGrenadeRequest.needToThrow = false;
        if (hasThoughtBetter)
            Skip();
        else
            SwitchFromGrenade();
        hasThoughtBetter = true;
    }

    static bool IsGrenade(Item? item) =>
        ((item as Weapon)?.Prototype).Exists(out var proto) && proto.IsThrowWeapon && proto.HasSplashDamage;

    /// <summary>The weakest that is good enough. Companions only use what the player has put into their hands.</summary>
    Weapon? FindGrenade()
    {
        var carried = CharacterComponent.IsTeamMate ? Own.MainItem : Own.MainItem.Concat(Own.Inventory.GetItems());
        return carried.OfType<Weapon>().Where(IsGrenade).OrderBy(x => x.Prototype!.CalcMidDamage(Own, ShotMode.Single)).FirstOrDefault(x =>
            x.Prototype!.GetAPCost(Own, ShotMode.Single) <= Own.AP && x.GetChance(Own, ShotMode.Single, 5, 5) >= ThrowChance);
    }

    /// <summary>What is thrown from this cell would burst over the thrower, too.</summary>
    bool IsInOwnBlast(CharacterComponent target, int x, int y) => Own.Weapon is { } held && IsGrenade(held) && IsInBlast(held.Prototype!, target, x, y);

    /// <summary>A cell farther than it reaches, since masters throw larger ones.</summary>
    static bool IsInBlast(WeaponProto grenade, CharacterComponent target, int x, int y) => IsInReach(grenade.DamageRadius, target, x, y);

    static bool IsInReach(int radius, CharacterComponent target, int x, int y)
    {
        var (across, along) = (x - target._cell.X, y - target._cell.Y);
        return (across * across) + (along * along) <= radius * radius;
    }

    /// <summary>Tries the throw in thought, from here and from the way to the target.</summary>
    bool CanReach(Weapon grenade, WeaponProto proto, CharacterComponent target)
    {
        if (IsInBlast(proto, target, CharacterComponent._cell.X, CharacterComponent._cell.Y))
            return false;
        MoveTo(target.Position, 1, true, false);
        var (hand, held) = (Own.MainItemIndex, Own.MainItem[Own.MainItemIndex]);
        Own.MainItem[hand] = grenade;
        try
        {
            if (CharacterComponent.ChanceToHit(target, 0, false) == 0 && FindNearestThrow(target) is { } place)
                MoveTo(place.GetPosition(), 0, true, false);
            return CharacterComponent.ChanceToHit(target, 0, false) >= ThrowChance || ReachesFromWay(target, proto.GetAPCost(Own, ShotMode.Single));
        }
        finally
        {
            ClearPath();
            Own.MainItem[hand] = held;
        }
    }

    Node? FindNearestThrow(CharacterComponent target)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return null;
        grid.CollectOpenCells(reached);
        Node? best = null;
        var least = 999;
        foreach (var cell in reached)
        {
            if (IsInOwnBlast(target, cell.x, cell.y) || CharacterComponent.ChanceToHitByPos(target, 0, cell.x, cell.y, false, FairChance) <= 0
                || CostTo(cell) is not (> 0 and var cost) || cost >= least)
                continue;
            (best, least) = (cell, cost);
        }
        return best;
    }

    bool ReachesFromWay(CharacterComponent target, int price)
    {
        var path = CharacterComponent.Path;
        for (var i = 0; i < path.Count - 1; i++)
            if (!IsInOwnBlast(target, path[i].x, path[i].y)
                && CharacterComponent.ChanceToHitByPos(target, 0, path[i].x, path[i].y, false, FairChance) >= ThrowChanceOnTheWay && CostTo(path[i]) + price <= Own.AP)
                return true;
        return false;
    }

    /// <summary>Not when the weapon in hand does as much, and rarely for the sake of a single enemy.</summary>
    bool IsWorthIt(WeaponProto proto)
    {
        var request = mGrenadeRequest;
        var usual = Own.WeaponProto.Exists(out var held) ? held.CalcMidDamage(Own, ShotMode.Single) : 0;
        if (request.targetEnemies == 0 || usual >= proto.CalcMidDamage(Own, ShotMode.Single) * request.targetEnemies)
            return false;
        if (request.targetEnemies == 1 && Own.HP >= Own.Stats.HitPoints / 2 && Rand.Range(0, 100) <= 94)
            return false;
        return request.maxEnemies / (float)request.targetEnemies <= 3 || Rand.Range(0, 100) >= 50;
    }

    void TakeGrenade(Weapon grenade)
    {
        var place = Array.IndexOf(Own.MainItem, grenade);
        if (place < 0)
            CharacterComponent.TakeInHand(grenade, false);
        else
            Own.MainItemIndex = place;
        CharacterComponent.InvalidateWeapon(false, null);
    }
}
