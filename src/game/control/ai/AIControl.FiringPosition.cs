namespace Zelk;

public sealed partial class AIControl
{
    /// <summary>In percent, what makes a place good, and what still makes it fair.</summary>
    const int GoodChance = 50;

    const int FairChance = 35;
    const int LongestSearch = 30;

    readonly List<Node> reached = [];

    /// <summary>
    /// The way to the target is already found. A better place beside it comes first; otherwise the way ends where the
    /// target can be hit.
    /// </summary>
    void FindFiringPosition(CharacterComponent target)
    {
        var chance = CharacterComponent.ChanceToHit(target, 0, false);
        var need = GoodChance;
        if (chance < GoodChance || GetFFCth(CharacterComponent.Position, target) > GetMaxFriedlyFire())
        {
            var (place, cost, last, isGood) = FindPlace(target);
            if (place is null)
            {
                _checkNewWeapon = true;
            }
            else if (!isGood && chance >= last)
            {
                need = FairChance;
            }
            else
            {
                if (SingleCost + cost >= Own.AP)
                    _coverCell = null;
                MoveTo(place.GetPosition(), 0, true, false);
                return;
            }
        }
        if (chance >= need)
        {
            ClearPath();
            return;
        }
        var path = CharacterComponent.Path;
        for (var i = 0; i < path.Count - 1; i++)
        {
            if (IsInOwnBlast(target, path[i].x, path[i].y) || CharacterComponent.ChanceToHitByPos(target, 0, path[i].x, path[i].y, false, FairChance) < need)
                continue;
            CharacterComponent.Walker.Shorten(i + 1);
            return;
        }
    }

    /// <summary>The nearest good place of those that the search for the way came by, or else the nearest fair one, with the chance of the last that was considered.</summary>
    (Node? Place, int Cost, int LastChance, bool IsGood) FindPlace(CharacterComponent target)
    {
        const int Worst = 999;
        var grid = Pathfinder.Instance;
        if (grid == null)
            return default;
        grid.CollectOpenCells(reached);
        var maxFire = GetMaxFriedlyFire();
        var (good, fair) = (((Node?)null, Worst), ((Node?)null, Worst));
        var last = 9999;
        foreach (var cell in reached)
        {
            var chance = CharacterComponent.ChanceToHitByPos(target, 0, cell.x, cell.y, false, 0);
            if (chance <= FairChance || IsInOwnBlast(target, cell.x, cell.y))
                continue;
            var isGood = chance > GoodChance;
            ref var best = ref (isGood ? ref good : ref fair);
            var cost = CostTo(cell);
            if (cost <= 0 || cost >= best.Item2 || GetFFCth(cell.GetPosition(), target) > maxFire)
                continue;
            best = (cell, cost);
            last = chance;
        }
        return good.Item1 is null ? (fair.Item1, fair.Item2, last, false) : (good.Item1, good.Item2, last, true);
    }

    /// <summary>
    /// For companions, who often stand right behind the player: the nearest cell close by from which nobody is in the way
    /// and the chance is fair.
    /// </summary>
    Node? FindClearLine(CharacterComponent target)
    {
        var grid = Pathfinder.Instance;
        if (grid == null || !IsRanged)
            return null;
        var (points, own) = (Own.AP, CharacterComponent._cell);
        var (start, maxFire, least) = (grid.FindNodeByCellClamped(own.X, own.Y), GetMaxFriedlyFire(), points + 1);
        Node? best = null;
        ownCosts.Clear();
        for (var y = own.Y - points; y <= own.Y + points; y++)
        {
            for (var x = own.X - points; x <= own.X + points; x++)
            {
                if (grid.FindNodeByCell(x, y) is not { lockable: false } cell || IsFarFromPlayer(cell.GetPosition())
                    || CharacterComponent.ChanceToHitByPos(target, 0, x, y, false, 0) <= FairChance
                    || CostBetween(grid, start, cell, ownCosts) is not (> 0 and var way) || way >= least
                    || IsInOwnBlast(target, x, y) || GetFFCth(cell.GetPosition(), target) > maxFire)
                    continue;
                (best, least) = (cell, way);
            }
        }
        // Without points left for the shot it waits there, and not behind the player again.
        if (best is not null && SingleCost + least > points)
            _coverCell = null;
        return best;
    }

    /// <summary>For those to whom no way leads, as under a ledge or before a locked house: the nearest cell in reach from which a shot may hit at all.</summary>
    Node? FindVantage(CharacterComponent target)
    {
        if (!IsRanged || Behavior == CharacterProto.AIBehavior.Clawed || !Pathfinder.Instance.Exists(out var grid))
            return null;
        var nearest = grid.FindNearest(CharacterComponent.GetPathId(), CharacterComponent.Position, CanHitFrom, true, true, false);
        return nearest is not null && HasWay(nearest.GetPosition()) ? nearest : null;

        bool CanHitFrom(Node cell) => !cell.lockable && CharacterComponent.ChanceToHitByPos(target, 0, cell.x, cell.y, false, 0) > 0;
    }

    int CostTo(Node cell)
    {
        var from = CharacterComponent._cell;
        return Pathfinder.Instance!.FindPathCost(CharacterComponent.GetPathId(), from.X, from.Y, cell.x, cell.y, LongestSearch, null, !InBattle());
    }
}
