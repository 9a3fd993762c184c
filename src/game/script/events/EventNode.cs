namespace Zelk;

/// <summary>
/// Goes on when something happens. It listens until its owner's behaviour stops, also after that: one who denies thefts
/// denies them all.
/// </summary>
public abstract class EventNode : StateNode
{
    public override void Start()
    {
        var behavior = gameObject == null ? null : gameObject.Get<BehaviorComponent>();
        if (behavior == null)
        {
            // Nothing would ever end its listening.
            Log.Error($"Only what has a behaviour can listen: {Place}.");
            Cancel();
            return;
        }
        // It may be played again while it still listens.
        behavior.onStopUpdate -= Stop;
        behavior.onStopUpdate += Stop;
        Ignore(Game.World.gameEvents);
        Listen(Game.World.gameEvents);
        Wait();
    }

    protected abstract void Listen(GameEvents events);

    protected abstract void Ignore(GameEvents events);

    /// <summary>Goes on with the next pass of scripts, however often it is told.</summary>
    protected void Happened()
    {
        // Whoever was told before may have stopped the behaviour.
        if (IsWaiting)
            DoneAll(false);
    }

    /// <summary>For what is noticed once.</summary>
    protected void HappenedAtLast()
    {
        Ignore(Game.World.gameEvents);
        Happened();
    }

    void Stop()
    {
        Ignore(Game.World.gameEvents);
        Cancel();
    }
}
