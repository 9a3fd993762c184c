/*
 * Act plans a way to the target with the wanted hand and shot mode, lets CollectPlaces gather
 * cells from that search, and has FindNearest choose the one that costs least to reach. The choice
 * is stored under the key result as "x,y", where another leaf can read it. The plan is only a
 * means, so its path is cleared before Act answers.
 */
namespace Zelk;

/// <summary>
/// Finds the nearest cell from which a target can be hit without much danger to friends. Fails when there is none, and
/// when the character stands well enough already. Nobody walks yet.
/// </summary>
public sealed class FindAttackPositionNode : LeafNode
{
    readonly List<Node> places = [];

    string target = "";
    string result = "";
    int minCTH = 35;
    float maxFF = 0.5f;
    ShotMode shotmode = ShotMode.Single;
    WeaponSlot slot = WeaponSlot.Current;
    int maxCostDistance = 30;

    protected override BehaviourResult Act(CharacterComponent who)
    {
        var grid = Pathfinder.Instance;
        if (grid == null || who.Controller is not AIControl mind || !TryFindTarget(target, out var foe))
            return BehaviourResult.Fail;
        var hand = who.Character.TakeHand(slot);
        Node? best;
        try
        {
            // Has to come before CollectPlaces, which reads who.Path and the open cells of the
            // grid.
            who.MoveTo(foe.Position, 0, true);
            who.Character.shotMode = shotmode;
            CollectPlaces(grid, who, mind, foe);
            best = FindNearest(grid, who, mind, foe);
        }
        finally
        {
            // The mode goes to Single whatever it was before, while the hand returns to the one
            // that was active.
            who.Character.shotMode = ShotMode.Single;
            who.Character.MainItemIndex = hand;
            mind.ClearPath();
        }
        if (best is null || (best.x, best.y) == (who._cell.X, who._cell.Y))
            return BehaviourResult.Fail;
        Remember(who, result, best);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("target", ref target, always: true);
        keys.Text("result", ref result, always: true);
        keys.Number("minCTH", ref minCTH, missing: 0);
        keys.Number("maxFF", ref maxFF, missing: 0);
        keys.Choice("shotmode", ref shotmode, required: true);
        keys.Choice("slot", ref slot, required: true);
        keys.Number("maxCostDistance", ref maxCostDistance);
    }

    /// <summary>What the way to the target came by, or without a way the cells around the target. None when there is no need to go.</summary>
    void CollectPlaces(Pathfinder grid, CharacterComponent who, AIControl mind, CharacterComponent foe)
    {
        places.Clear();
        if (who.Path.Count > 0)
        {
            // When the present cell gives at least minCTH and no more than maxFF, the list stays
            // empty, so FindNearest returns null and Act fails.
            if (who.ChanceToHit(foe, 0, false) < minCTH || mind.GetFFCth(who.Position, foe) > maxFF)
            {
                grid.CollectOpenCells(places);
                places.AddRange(who.Path);
            }
            return;
        }
        var (x, y) = Pathfinder.GetCell(foe.Position);
        for (var i = -1; i <= 1; i++)
            for (var j = -1; j <= 1; j++)
                if ((i, j) != (0, 0))
                    places.Add(grid.FindNodeByCellClamped(x + i, y + j));
    }

    Node? FindNearest(Pathfinder grid, CharacterComponent who, AIControl mind, CharacterComponent foe)
    {
        Node? best = null;
        var least = int.MaxValue;
        foreach (var place in places)
        {
            // Stricter than the test in CollectPlaces: with minCTH at 35, a place that gives
            // exactly 35 is passed over, while a present cell with 35 is good enough.
            if (who.ChanceToHitByPos(foe, 0, place.x, place.y, false, 0) <= minCTH)
                continue;
            var cost = grid.FindPathCost(who.GetPathId(), who._cell.X, who._cell.Y, place.x, place.y, maxCostDistance, null, !mind.InBattle());
            // A negative cost rules a place out, and of equal costs the first wins. The danger to
            // friends is asked last, only for places cheaper than the best so far.
            if (cost >= 0 && cost < least && mind.GetFFCth(place.GetPosition(), foe) <= maxFF)
                (best, least) = (place, cost);
        }
        return best;
    }
}
