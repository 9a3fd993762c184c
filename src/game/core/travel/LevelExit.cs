using System.Numerics;

namespace Zelk;

/// <summary>A place that leads to another level, soon after the player has stepped into it.</summary>
public abstract class LevelExit : Component
{
    /// <summary>In seconds, so that a first step into it can be seen.</summary>
    const float Delay = 0.5f;

    /// <summary>In metres: whoever points at the sign or a post means the ground behind it, too.</summary>
    const float Reach = 4.5f;

    /// <summary>In degrees to either side of the line out of the place, as seen from the exit.</summary>
    const float StraightBehind = 45;

    /// <summary>Where the party arrives.</summary>
    public string EnterPoint = "EnterPoint";

    [NonSerialized]
    float _timer;

    /// <summary>The player has entered.</summary>
    [field: NonSerialized]
    protected bool _active { get; private set; }

    /// <summary>The player is on the way out, wherever this was noticed.</summary>
    internal void Enter() => _active = true;

    protected virtual bool CanLeave => !Game.World.IsLevelLoading;

    protected abstract void Leave();

    protected void Forget() => (_active, _timer) = (false, 0);

    /// <summary>A dead player stays where it is.</summary>
    protected virtual void OnDeadPlayer()
    {
    }

    internal static bool IsPlayer(Collider? other) =>
        other != null && EntityComponentUtils.GetEntityFromObject(other.SceneObject) is CharacterComponent character && character != null && character.IsPlayer;

    protected override void OnStart()
    {
        // The material of the mark keeps its pattern as large on any exit.
        var mark = Get<MeshRenderer>();
        if (mark != null)
            mark.Values.Set("_Scale", new Vector4(SceneObject.LocalScale, 0));
    }

    protected override void OnStep()
    {
        if (!_active || !CanLeave)
            return;
        _timer += Time.Delta;
        if (_timer < Delay)
            return;
        if (Game.World.PlayerCharacter.Exists(out var player) && !player.IsDead)
        {
            Forget();
            Leave();
        }
        else
            OnDeadPlayer();
    }

    /// <summary>Until the party is placed in a new level, it stands where it stood in the old one.</summary>
    protected override void OnTriggerEnter(Collider other) => _active |= IsPlayer(other) && !Game.World.IsLevelLoading && !IsPassing(Game.World.PlayerCharacter!);

    /// <summary>On the way to somebody or something, or to ground elsewhere. Where no way is marked, as with a stick, each step counts.</summary>
    bool IsPassing(CharacterComponent player)
    {
        if (player.HasAction)
            return true;
        if (!player.HasPath || !Pathfinder.Instance.Exists(out var grid))
            return false;
        var middle = new Vector3(grid.Width, 0, grid.Height) * (Pathfinder.CellSize / 2);
        var (outward, onward) = (Distances.Flat(Position - middle), Distances.Flat(player.Path[^1].GetPosition() - Position));
        return onward.Length() > Reach && Maths.Angle(outward, onward) > StraightBehind;
    }
}
