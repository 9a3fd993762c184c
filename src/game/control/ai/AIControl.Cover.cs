/*
 * Finds a cell where a human character can hide and leaves it in _coverCell, with its path cost in
 * _coverCellAP, for the code that plans the approach. FindBestCover first calls IsWinning, which
 * judges the fight and also fills watchers; the scan that follows needs that list, because
 * IsWatched tests cells against it. Path costs are remembered in two dictionaries, one for ways
 * from the character and one for ways from the target.
 */
namespace Zelk;

public sealed partial class AIControl
{
    readonly List<CharacterComponent> watchers = [];
    readonly Dictionary<int, int> ownCosts = [];
    readonly Dictionary<int, int> targetCosts = [];
    PathCell? _coverCell;
    /// <summary>
    /// Means something only while _coverCell is set: other methods drop the cell by setting that to
    /// null and leave this number behind.
    /// </summary>
    int _coverCellAP;

    /// <summary>Thinks about the turn that begins.</summary>
    public void Evaluate()
    {
        if (!CharacterComponent.IsHuman)
            return;
        if (!CharacterComponent.HasPerk(CharacterStats.Perk.NPC_Disease1_6) && Behavior != CharacterProto.AIBehavior.Suicidal)
            FindBestCover(null);
        CheckGrenade();
    }

    /// <summary>The nearest cell that no enemy sees, unless the own side is winning or has hidden long enough. With a target, one near the target counts too.</summary>
    public void FindBestCover(CharacterComponent? target)
    {
        const int Worst = 999;
        var (proto, grid) = (Own.CharProto, Pathfinder.Instance);
        if (proto == null || proto.AIDontUseCover)
            return;
        _coverCell = null;
        if (grid == null || patience.IsBold || IsWinning())
            return;
        var (points, own, best) = (Own.AP, CharacterComponent._cell, Worst);
        _coverCellAP = points + 1;
        ownCosts.Clear();
        targetCosts.Clear();
        var defends = Defends;
        var theirs = target == null ? null : grid.FindNodeByCellClamped(target._cell.X, target._cell.Y);
        for (var y = own.Y - points; y <= own.Y + points; y++)
        {
            for (var x = own.X - points; x <= own.X + points; x++)
            {
                // Cuts the square down to a circle before any path is searched. With 5 points the
                // offset (3, 4) stays, as 25 is not above 25, while (4, 4) gives 32 and drops out.
                if (((x - own.X) * (x - own.X)) + ((y - own.Y) * (y - own.Y)) > points * points || grid.FindNodeByCell(x, y) is not { } cell)
                    continue;
                // It would have to come back in the next turn.
                if (defends && IsFarFromPlayer(cell.GetPosition()))
                    continue;
                var way = CostBetween(grid, grid.FindNodeByCellClamped(own.X, own.Y), cell, ownCosts);
                if (way < 0 || way > points)
                    continue;
                var theirWay = theirs is null ? -1 : CostFrom(grid, theirs, cell);
                // _coverCellAP starts one above the points, so the first unwatched cell within
                // reach passes. After that a cell must be cheaper to reach than the last one taken
                // or, with a target, nearer to the target. Sight is tested last, only for cells
                // that passed on cost.
                if ((way >= _coverCellAP && (theirWay < 0 || theirWay >= best)) || IsWatched(x, y))
                    continue;
                (_coverCell, _coverCellAP) = (new PathCell(x, y), way);
                if (theirs is not null)
                    best = theirWay;
            }
        }
    }

    /// <summary>Weighs what each side can take against what the other deals out. Also notes the enemies.</summary>
    bool IsWinning()
    {
        var (ownHealth, ownDamage, theirHealth, theirDamage) = (0, 0, 0, 0);
        watchers.Clear();
        foreach (var behavior in Game.World.Behaviors)
        {
            if (behavior is not CharacterComponent other || other.IsDead || !other.IsInited || other.HasPanic || other.HasStun)
                continue;
            var health = other.Character.HP + other.Character.Stats.DamageThreshold;
            if (CharacterComponent.IsEnemy(other))
            {
                watchers.Add(other);
                (theirHealth, theirDamage) = (theirHealth + health, theirDamage + HarmOf(other.Character));
            }
            else if (other == CharacterComponent || (other.Character.fraction.Length > 0 && other.Character.FractionIdx == Own.FractionIdx))
            {
                (ownHealth, ownDamage) = (ownHealth + health, ownDamage + HarmOf(other.Character));
            }
        }
        // With own health 50 and damage 20 against 40 and 15, -20 >= -35 holds, so no cover is
        // sought. A tie counts as winning.
        return ownDamage - theirHealth >= theirDamage - ownHealth;
    }

    bool IsWatched(int x, int y)
    {
        foreach (var enemy in watchers)
            if (enemy.CheckVisibilityByTargetPos(CharacterComponent, x, y))
                return true;
        return false;
    }

    /// <summary>As if the target had left its cell.</summary>
    int CostFrom(Pathfinder grid, Node theirs, Node cell)
    {
        // The mark must return even if the search throws, or the target's cell would stay free for
        // others.
        var holder = theirs.busyId;
        theirs.busyId = 0;
        try
        {
            return CostBetween(grid, theirs, cell, targetCosts);
        }
        finally
        {
            theirs.busyId = holder;
        }
    }

    /// <summary>
    /// Only the destination is the key, so one dictionary must not serve two starting cells.
    /// </summary>
    int CostBetween(Pathfinder grid, Node from, Node to, Dictionary<int, int> known) =>
        known.TryGetValue(to.ID, out var cost) ? cost
        : grid.FindPathCost(CharacterComponent.GetPathId(), from.x, from.y, to.x, to.y, LongestSearch, known, false);
}
