namespace Zelk;

/// <summary>The scene side of an entity that acts by a script of its own.</summary>
public abstract class BehaviorComponent : TargetableComponent
{
    public delegate void OnStopUpdate();

    /// <summary>Runs once when the present behaviour stops; its event nodes end their listening here.</summary>
    public event OnStopUpdate? onStopUpdate;

    public Behavior? behavior => Entity as Behavior;

    public virtual void Deactivate()
    {
        StopPrevBehavior();
        Game.World.StopState(SceneObject);
    }

    public virtual void PlayBehavior(bool delayed)
    {
        StopPrevBehavior();
        if (behavior is { BehaviorID: not null } own)
            Game.World.PlayState(CacheGameData.LoadSequenceFromPath(own.BehaviorPath), SceneObject, delayed);
    }

    /// <summary>Begins the behaviour anew with the next pass of scripts.</summary>
    public void NeedUpdate(bool forceStopState)
    {
        if (forceStopState)
            Game.World.StopState(SceneObject);
        PlayBehavior(true);
    }

    public void StopPrevBehavior()
    {
        var subscribers = onStopUpdate;
        onStopUpdate = null;
        subscribers?.Invoke();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Game.World.Behaviors.Add(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Game.World.Behaviors.Add(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Game.World.Behaviors.Remove(this);
        StopPrevBehavior();
    }
}
