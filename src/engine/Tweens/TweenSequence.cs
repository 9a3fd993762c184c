namespace Zelk.Engine;

/// <summary>Tweens and calls, one after another.</summary>
public sealed class TweenSequence
{
    readonly List<(Func<Tween>? Start, Action? Call)> steps = [];
    readonly EngineObject? owner;
    Tween? running;
    int next;

    TweenSequence(EngineObject? owner) => this.owner = owner;

    public bool Ended { get; private set; }

    /// <summary>Begins with the next frame, and ends with its owner if it has one.</summary>
    public static TweenSequence Begin(EngineObject? owner = null) => Tweens.Start(new TweenSequence(owner));

    /// <summary>The tween is made when its turn comes, so that it starts from the value of that moment.</summary>
    public TweenSequence Then(Func<Tween> start)
    {
        steps.Add((start, null));
        return this;
    }

    public TweenSequence Then(Action call)
    {
        steps.Add((null, call));
        return this;
    }

    public void Stop()
    {
        Ended = true;
        running?.Stop();
    }

    /// <summary>Sets all end values now, with or without the calls in between.</summary>
    public void Finish(bool withCalls = true)
    {
        if (Ended)
            return;
        Ended = true;
        running?.Finish();
        for (; next < steps.Count; next++)
        {
            steps[next].Start?.Invoke().Finish();
            if (withCalls)
                steps[next].Call?.Invoke();
        }
    }

    internal void Step()
    {
        while (!Ended && running is not { Running: true })
        {
            if (next == steps.Count || owner is { IsDestroyed: true })
            {
                Ended = true;
                return;
            }
            var (start, call) = steps[next++];
            try
            {
                running = start?.Invoke();
                call?.Invoke();
            }
            catch (Exception e)
            {
                Log.Exception(e, owner);
            }
        }
    }
}
