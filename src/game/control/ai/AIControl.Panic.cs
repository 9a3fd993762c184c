using System.Numerics;
using static Zelk.AITactic;
using static Zelk.CharacterProto;

namespace Zelk;

public sealed partial class AIControl
{
    /// <summary>How near the edge of a level one has to come to leave it.</summary>
    const float EdgeWidth = 4;

    /// <summary>Has given up one turn already, with nowhere to go.</summary>
    bool _panicOutBattle;

    /// <summary>Has left this battle in a dead end, where others still see it.</summary>
    bool isCornered;

    public override bool HasPanic
    {
        get
        {
            if (Own.HasDamage && (Own.PanicLeft > 0 || Own.HP * 100f / Own.Stats.HitPoints < RetreatsBelow))
                return true;
            return Behavior is AIBehavior.Escape or AIBehavior.Avoiding;
        }
    }

    int RetreatsBelow => AiTactic.retreatMode switch
    {
        RetreatTactic.RetreatInjured => 50,
        RetreatTactic.RetreatAnyInjured => 75,
        RetreatTactic.RetreatAtDeath => 25,
        _ => 0,
    };

    /// <summary>Runs from somebody for the length of a turn; whoever wants away for good leaves the level at its edge.</summary>
    public void ProcessPanic(CharacterComponent bestTarget)
    {
        var from = CharacterComponent.Position;
        var escapes = Behavior == AIBehavior.Escape && CharacterComponent.AiCapturePointID <= 0;
        if ((escapes || Behavior != AIBehavior.Escape) && FindRefuge(bestTarget) is { } refuge)
            MoveTo(refuge.GetPosition(), 0, true, false);
        if (Own.AP < 2)
        {
            GiveUp();
            return;
        }
        if (escapes && IsAtEdge(from))
        {
            Leave();
            CharacterComponent.Deactivate();
            CharacterComponent.SceneObject.SetActive(false);
            return;
        }
        if (CharacterComponent.Path.Count > 0 && !IsShut(CharacterComponent.Path))
            return;
        if (CharacterComponent.IsTeamMate)
        {
            Skip();
            return;
        }
        isCornered = _panicOutBattle;
        GiveUp();
    }

    /// <summary>The turn at first, and the second time the battle.</summary>
    void GiveUp()
    {
        _panicOutBattle = !_panicOutBattle;
        if (_panicOutBattle)
            Skip();
        else
            Leave();
    }

    /// <summary>Outside battles: keeps away from somebody.</summary>
    public void GoOut(CharacterComponent bestTarget)
    {
        if (CharacterComponent.Path.Count == 0)
            MoveTo(AwayFrom(bestTarget), 0, true, false);
    }

    /// <summary>Outside battles fear passes, and so does boldness.</summary>
    public void TryOutPanic()
    {
        if (InBattle())
            return;
        _panicOutBattle = isCornered = patience.IsBold = false;
        if (Own.PanicLeft <= 0)
            return;
        Own.RemoveKey("_SWING_X");
        Own.PanicLeft = 0;
    }

    static bool IsAtEdge(Vector3 place)
    {
        var size = SizeOfLevel();
        return place.X <= EdgeWidth || place.Z <= EdgeWidth || place.X >= size.X - EdgeWidth || place.Z >= size.Y - EdgeWidth;
    }

    static Vector2 SizeOfLevel()
    {
        var grid = Pathfinder.Instance;
        return grid == null ? Vector2.Zero : new Vector2(grid.Width, grid.Height) * Pathfinder.CellSize;
    }

    /// <summary>As far behind the own place as the other stands before it, but inside the level.</summary>
    Vector3 AwayFrom(CharacterComponent other)
    {
        const float Margin = Pathfinder.CellSize / 2;
        var (size, own) = (SizeOfLevel(), CharacterComponent.Position);
        var away = own + own - other.Position;
        return new Vector3(Maths.Clamp(away.X, Margin, size.X - Margin), own.Y, Maths.Clamp(away.Z, Margin, size.Y - Margin));
    }

    /// <summary>None when no place within reach is farther from the foe: then it is best to stay, and to save the points.</summary>
    Node? FindRefuge(CharacterComponent foe)
    {
        if (!Pathfinder.Instance.Exists(out var grid))
            return null;
        var behind = grid.FindClosestNode(AwayFrom(foe), CharacterComponent.GetPathId(), true, 2, true);
        return behind is not null && DistanceTo(foe, behind) > DistanceTo(foe, CharacterComponent.Position) ? behind : FindFarthest(grid, foe);
    }

    /// <summary>Of the cells that the action points reach.</summary>
    Node? FindFarthest(Pathfinder grid, CharacterComponent foe)
    {
        var (points, own, most) = (Own.AP, CharacterComponent._cell, DistanceTo(foe, CharacterComponent.Position));
        var start = grid.FindNodeByCellClamped(own.X, own.Y);
        Node? best = null;
        ownCosts.Clear();
        for (var y = own.Y - points; y <= own.Y + points; y++)
        {
            for (var x = own.X - points; x <= own.X + points; x++)
            {
                if (grid.FindNodeByCell(x, y) is not { lockable: false } cell || DistanceTo(foe, cell) is var distance && distance <= most)
                    continue;
                if (CostBetween(grid, start, cell, ownCosts) is var way && way > 0 && way <= points)
                    (best, most) = (cell, distance);
            }
        }
        return best;
    }

    static float DistanceTo(CharacterComponent foe, Node cell) => DistanceTo(foe, cell.GetPosition());

    static float DistanceTo(CharacterComponent foe, Vector3 place) => Distances.Flat(place - foe.Position).LengthSquared();
}
