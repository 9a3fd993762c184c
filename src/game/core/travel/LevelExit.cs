using System.Numerics;

namespace Zelk;

/// <summary>A place that leads to another level, soon after the player has stepped into it.</summary>
public abstract class LevelExit : Component
{
    /// <summary>In seconds, so that a first step into it can be seen.</summary>
    const float Delay = 0.5f;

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
    protected override void OnTriggerEnter(Collider other) => _active |= IsPlayer(other) && !Game.World.IsLevelLoading;
}
