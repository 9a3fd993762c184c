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
            _panicOutBattle = !_panicOutBattle;
            if (_panicOutBattle)
                Skip();
            else
                Leave();
            return;
        }
        if (escapes && IsAtEdge(from))
        {
            Leave();
            CharacterComponent.Deactivate();
            CharacterComponent.SceneObject.SetActive(false);
            return;
        }
        if (CharacterComponent.Path.Count == 0 || IsShut(CharacterComponent.Path))
            Skip();
    }

    /// <summary>Outside battles: keeps away from somebody.</summary>
    public void GoOut(CharacterComponent bestTarget)
    {
        if (CharacterComponent.Path.Count == 0)
            MoveTo(AwayFrom(bestTarget), 0, true, false);
    }

    /// <summary>Outside battles fear passes.</summary>
    public void TryOutPanic()
    {
        if (InBattle())
            return;
        _panicOutBattle = false;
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

    Vector3 AwayFrom(CharacterComponent other)
    {
        var (size, own) = (SizeOfLevel(), CharacterComponent.Position);
        var away = own + own - other.Position;
        return new Vector3(Math.Clamp(away.X, 0, size.X), own.Y, Math.Clamp(away.Z, 0, size.Y));
    }

    Node? FindRefuge(CharacterComponent bestTarget)
    {
        var (grid, id) = (Pathfinder.Instance, CharacterComponent.GetPathId());
        if (grid == null)
            return null;
        return grid.FindClosestNode(AwayFrom(bestTarget), id, true, 2, true) ?? grid.FindClosestNode(CharacterComponent.Position, id, true, 2, true);
    }
}
