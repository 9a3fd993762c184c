using System.Numerics;

namespace Zelk;

/// <summary>
/// What a character is going to do once it stands where it can: it walks there first, and acts when it comes to rest.
/// </summary>
public class CharacterAction
{
    /// <summary>Where the character will stand; zero when no such place was found.</summary>
    public Vector3 _activationPoint;

    /// <summary>How many cells away from that point it may act; -1 means any distance.</summary>
    public int _activationRange = -1;

    /// <summary>How often another place is looked for when somebody else has taken the first.</summary>
    public int Detours = 2;

    /// <summary>What or whom the character goes to.</summary>
    public virtual EntityComponent? Goal { get; private set; }

    /// <summary>Each frame while the action is pending.</summary>
    public virtual void Update()
    {
    }

    public virtual void Activate(CharacterComponent owner)
    {
    }

    public virtual void Do(CharacterComponent owner)
    {
    }

    /// <summary>Sends the owner to where it can use the target; it stays where it is when there is no such place.</summary>
    protected void WalkTo(CharacterComponent owner, EntityComponent target)
    {
        SetTarget(owner, target);
        GoToPoint(owner);
    }

    protected void GoToPoint(CharacterComponent owner)
    {
        if (_activationPoint.LengthSquared() > 0.01f)
            owner.MoveTo(_activationPoint, _activationRange, true);
    }

    /// <summary>
    /// Finds the place that the owner reaches first of those from which it can use the target. Others in the way may
    /// have moved on until then.
    /// </summary>
    public void SetTarget(CharacterComponent owner, EntityComponent target)
    {
        Goal = target;
        var grid = Pathfinder.Instance;
        if (grid == null)
        {
            _activationPoint = target.Position;
            return;
        }
        var cells = new List<Node>();
        GameUtils.GetInteractiveEntityWalkableNodes(cells, target, owner.GetPathId(), 0);
        if (cells.Count == 0 && owner.IsPlayer && !Game.World.battle.InBattle)
            ListPlacesOfParty(grid, cells, owner, target);
        // People are not dealt with through walls and benches.
        if (target is CharacterComponent person && cells.FindAll(x => owner.CheckVisibilityByPos(person, x.x, x.y)) is { Count: > 0 } inSight)
            cells = inSight;
        if (grid.FindPathDijkstra(owner.GetPathId(), owner.Position, cells, true, false, !Game.World.battle.InBattle) is { } nearest)
            _activationPoint = nearest.GetPosition();
    }

    /// <summary>Companions step aside when they stand just where the player has to.</summary>
    static void ListPlacesOfParty(Pathfinder grid, List<Node> cells, CharacterComponent owner, EntityComponent target)
    {
        var held = new List<(CharacterComponent Mate, Node Cell, int By)>();
        foreach (var mate in Game.World.GetAllTeamMates())
            if (grid.FindNodeByCell(mate._cell.X, mate._cell.Y) is { busyId: not 0 } cell)
                held.Add((mate, cell, cell.busyId));
        held.ForEach(x => x.Cell.busyId = 0);
        GameUtils.GetInteractiveEntityWalkableNodes(cells, target, owner.GetPathId(), 0);
        held.ForEach(x => x.Cell.busyId = x.By);
        // Who comes with tools asks; others are let past on their way.
        if (owner.IsSpecialOrderActive)
            held.FindAll(x => cells.Contains(x.Cell)).ForEach(x => x.Mate.GoAway());
    }
}
