using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float ReachedDistance = 0.1f;
    const float ClimbSpeed = 2;
    const int StepsToRun = 4;
    const int StepsToRunInBattle = 2;

    /// <summary>The cells still to walk, the next one first.</summary>
    public readonly List<Node> _path = [];

    [NonSerialized]
    float _moveSpeed;

    [NonSerialized]
    bool _running;

    public bool IsMoving => _moveSpeed > 0;

    /// <summary>Walks there, and does the pending action on arrival. Where a level has no grid, the character is there at once.</summary>
    public void MoveTo(Vector3 pos, int discardRadius, bool allowRun)
    {
        var grid = Pathfinder.Instance;
        _path.Clear();
        if (grid == null)
        {
            Position = pos;
            ToIdle(true);
            return;
        }
        var burden = Character.WeightPenalty?.Level ?? ConditionLevel.Normal;
        if (burden == ConditionLevel.Critical)
        {
            ToIdle(false);
            Game.World.Msg(true, "condition.weightpenalty_msg");
            return;
        }
        var inBattle = Character._inBattle;
        grid.FindPath(GetPathId(), Position, pos, _path.AddRange, !inBattle || Character.AP >= 2, true, !inBattle);
        if (discardRadius > 0 && _path.FindIndex(x => CellsTo(x.GetPosition(), pos) < discardRadius) is >= 0 and var near)
            _path.RemoveRange(near, _path.Count - near);
        _running = allowRun && burden == ConditionLevel.Normal && _path.Count >= (inBattle ? StepsToRunInBattle : StepsToRun);
        if (_path.Count == 0)
            ToIdle(true);
        else
            _moveSpeed = SpeedOf(_running);
    }

    /// <summary>Ends the walk with the step under way; asked to, it then does the pending action.</summary>
    public void Stop(bool doAction)
    {
        if (_path.Count > 1)
            _path.RemoveRange(1, _path.Count - 1);
        if (_path.Count == 0)
            ToIdle(doAction);
    }

    protected override void OnStep()
    {
        if (_path.Count > 0)
            UpdateMovement();
        if (!Character._inBattle)
            RestOutOfBattle();
        if (_animation == null)
            return;
        _animation.SetFloat("Speed", _moveSpeed);
        _animation.SetBool("HasPath", _path.Count > 0);
    }

    void UpdateMovement()
    {
        // The hands are at work, on a door perhaps.
        if (_waitAnimation)
            return;
        var next = _path[0];
        if (IsDead || !CanEnter(next))
        {
            if (!IsDead && OpensDoor(next))
                return;
            _path.Clear();
            ToIdle(false);
            return;
        }
        var goal = next.GetPosition();
        if (Flat(goal - Position) is var way && way.Length() >= ReachedDistance)
        {
            LookAt(goal, false);
            var moved = Position + (Vector3.Normalize(way) * Math.Min(_moveSpeed * Time.Delta, way.Length()));
            var climb = ClimbSpeed * Time.Delta;
            Position = moved with { Y = Position.Y + Math.Clamp(next.yCoord - Position.Y, -climb, climb) };
            return;
        }
        if (Character._inBattle)
            Character.AP -= CostOf(next);
        SetCell(next.x, next.y, _path.Count > 1);
        _path.RemoveAt(0);
        if (_path.Count == 0)
            ToIdle(true);
    }

    /// <summary>Others and shut doors may have come into the way since it was found; in battle each step has its price.</summary>
    bool CanEnter(Node step)
    {
        var grid = Pathfinder.Instance;
        return grid != null && grid.FindNodeByCell(step.x, step.y) is { } cell && !cell.isLockable(GetPathId())
            && (!Character._inBattle || Character.AP >= CostOf(step));
    }

    public void ToIdle(bool doAction)
    {
        _moveSpeed = 0;
        if (doAction)
            DoAction();
    }

    float SpeedOf(bool running)
    {
        var body = Character.creatureProto;
        return body == null ? 1 : running ? body.MoveSpeedRun : body.MoveSpeedWalk;
    }

    static int CostOf(Node step) => step.diagonal ? 2 : 1;

    /// <summary>Whole cells between two places, whatever their heights.</summary>
    internal static int CellsTo(Vector3 a, Vector3 b) => (int)((Flat(a - b).Length() + 0.5f) / 2);
}
