using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const int GivewayWords = 5;
    const int GivewayShouts = 5;

    /// <summary>Others shove the player's party aside; its members are polite, and so is the player on the way to some work.</summary>
    bool Pushes => !IsTeamMate && !(IsPlayer && IsSpecialOrderActive);

    /// <summary>Plans as if the party were not there, and then asks it out of the way.</summary>
    void FindWayThroughParty(Pathfinder grid, Vector3 pos, bool mapCost)
    {
        var party = Pushes ? Game.World.GetAllTeamMates() : [];
        var held = new List<(Node Cell, int By)>();
        foreach (var mate in party)
        {
            if (grid.FindNodeByCell(mate._cell.X, mate._cell.Y) is not { busyId: not 0 } cell)
                continue;
            held.Add((cell, cell.busyId));
            cell.busyId = 0;
        }
        Search();
        foreach (var (cell, by) in held)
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
            if (GetDiceBool(GivewayShouts, 100))
                WhoopGiveway(mate);
            mate.MoveTo(aside.GetPosition(), 0, true);
        }

        void Search() => grid.FindPath(GetPathId(), Position, pos, OnPathFounded, true, true, mapCost);
    }

    /// <summary>What a member of the party says when it is shoved aside; most have nothing to say.</summary>
    public void WhoopGiveway(CharacterComponent cc)
    {
        var key = $"giveway.{cc.Name}.{Rand.Range(0, GivewayWords)}";
        if (Localization.HasKey(key))
            Game.World.HUD.Whoop(Localization.Localize(key), GetWhoopPosition, cc.SceneObject, PlayerHUD.DefaultWhoopColor, null);
    }
}
