using System.Numerics;

namespace Zelk;

/// <summary>A place that leads to another level, soon after the player has stepped into it.</summary>
public abstract class LevelExit : Component
{
    /// <summary>In seconds, so that a first step into it can be seen.</summary>
    const float Delay = 0.5f;

    /// <summary>In metres: whoever points at the sign or a post means the ground behind it, too.</summary>
    const float Reach = 4.5f;

    /// <summary>In metres, the part of that on the side of the place: for who comes, and for who is in here and may step back inside.</summary>
    const float Forecourt = 3.1f;
    const float Doorstep = 1.5f;

    /// <summary>The cosine of the widest angle, as seen from here.</summary>
    const float StraightBehind = 0.7f;

    /// <summary>Where the party arrives.</summary>
    public string EnterPoint = "EnterPoint";

    [NonSerialized]
    float _timer;

    /// <summary>The player is in here, perhaps only in passing.</summary>
    [NonSerialized]
    bool isInside;

    /// <summary>The player has entered to leave.</summary>
    [field: NonSerialized]
    protected bool _active { get; private set; }

    /// <summary>The player is on the way out, wherever this was noticed.</summary>
    internal void Enter() => _active = true;

    /// <summary>The player is sent to some ground. Whoever is in here already, in passing or for the dead, may now mean to leave.</summary>
    internal static void OnSent(Vector3 goal)
    {
        foreach (var exit in App.Current.Scene.FindAll<LevelExit>())
            if (exit.isInside && exit.LeadsOut(goal, Doorstep))
                exit.Enter();
    }

    /// <summary>From the middle of the place to here.</summary>
    Vector3 Outward => Pathfinder.Instance.Exists(out var grid)
        ? Maths.Normalize(Distances.Flat(Position - (new Vector3(grid.Width, 0, grid.Height) * (Pathfinder.CellSize / 2))))
        : Vector3.Zero;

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
    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsPlayer(other) || Game.World.IsLevelLoading)
            return;
        isInside = true;
        _active |= !IsPassing(Game.World.PlayerCharacter!);
    }

    protected override void OnTriggerExit(Collider other) => isInside &= !IsPlayer(other);

    /// <summary>
    /// On the way to somebody or something, or to ground elsewhere; with a stick, back into the place. Whom a saved game puts
    /// in here has not chosen it either.
    /// </summary>
    bool IsPassing(CharacterComponent player) =>
        Game.World.LevelChange.IsResuming || player.HasAction
        || (player.HasPath ? !LeadsOut(player.Path[^1].GetPosition(), Forecourt) : IsBehind(player.Position));

    bool LeadsOut(Vector3 goal, float depth)
    {
        var way = Distances.Flat(goal - Position);
        return IsBehind(goal) || (way.Length() < Reach && Vector3.Dot(way, Outward) > -depth);
    }

    /// <summary>As seen from the middle of the place.</summary>
    bool IsBehind(Vector3 ground)
    {
        var way = Distances.Flat(ground - Position);
        return way.Length() > Doorstep && Vector3.Dot(way, Outward) > StraightBehind * way.Length();
    }
}
