using System.Numerics;

namespace Zelk;

sealed partial class Walker
{
    const int GivewayShouts = 5;

    /// <summary>Others shove the player's party aside; its members are polite, and so is the player on the way to some work.</summary>
    bool Pushes => !owner.IsTeamMate && !(owner.IsPlayer && owner.IsSpecialOrderActive);

    /// <summary>Plans as if the party were not there, and then asks it out of the way.</summary>
    void FindWayThroughParty(Pathfinder grid, Vector3 pos, bool mapCost)
    {
        var party = Pushes ? Game.World.GetAllTeamMates() : [];
        var held = new List<(CharacterComponent Mate, Node Cell, int By)>();
        foreach (var mate in party)
        {
            if (grid.FindNodeByCell(mate._cell.X, mate._cell.Y) is not { busyId: not 0 } cell)
                continue;
            held.Add((mate, cell, cell.busyId));
            cell.busyId = 0;
        }
        Search();
        // The search may have moved one of them.
        foreach (var (mate, cell, by) in held)
            if (cell.busyId == 0 && mate != null && mate.IsActive && (mate._cell.X, mate._cell.Y) == (cell.x, cell.y))
                cell.busyId = by;
        foreach (var mate in party)
        {
            if (!_path.Exists(x => x.x == mate._cell.X && x.y == mate._cell.Y) || grid.FindNodeByCell(mate._cell.X, mate._cell.Y) is not { } under)
                continue;
            if (grid.FindFirstFree(mate.GetPathId(), under.GetPosition(), _path, true, true, mapCost) is not { } aside)
            {
                Search();
                continue;
            }
            if (Rand.ForShow.Range(0, 100) < GivewayShouts)
                owner.WhoopGiveway(mate);
            mate.MoveTo(aside.GetPosition(), 0, true);
        }

        void Search() => grid.FindPath(owner.GetPathId(), owner.Position, pos, OnPathFounded, true, true, mapCost);
    }
}
