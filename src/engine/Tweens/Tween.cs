namespace Zelk.Engine;

/// <summary>A value on its way, in real time: menus slide in while the game is paused.</summary>
public abstract class Tween
{
    Action? ended;
    Ease ease;
    float delay;
    float elapsed;

    private protected Tween(EngineObject target, string property, float seconds) =>
        (Target, Property, Duration) = (target, property, seconds);

    public bool Running { get; private set; } = true;

    internal EngineObject Target { get; }

    internal string Property { get; }

    internal float Duration { get; }

    public Tween After(float seconds)
    {
        delay = seconds;
        return this;
    }

    public Tween With(Ease value)
    {
        ease = value;
        return this;
    }

    /// <summary>Runs when the value has arrived; not when the tween was stopped or replaced.</summary>
    public Tween Then(Action callback)
    {
        ended += callback;
        return this;
    }

    /// <summary>Leaves the value where it is.</summary>
    public void Stop() => Running = false;

    /// <summary>Sets the end value and runs the callbacks now.</summary>
    public void Finish()
    {
        if (!Running)
            return;
        Running = false;
        if (Target == null)
            return;
        Apply(1);
        ended?.Invoke();
    }

    internal void Step(float delta)
    {
        if (!Running)
            return;
        if (Target == null)
        {
            Running = false;
            return;
        }
        if (delay > 0)
        {
            delay -= delta;
            if (delay > 0)
                return;
            delta = -delay;
            delay = 0;
        }
        if (elapsed == 0)
            Begin();
        elapsed += delta;
        if (elapsed >= Duration)
            Finish();
        else
            Apply(Easing.At(ease, elapsed / Duration));
    }

    /// <summary>Takes the start value, when the delay is over.</summary>
    private protected abstract void Begin();

    private protected abstract void Apply(float share);
}

/// <summary>A tween of one kind of value.</summary>
sealed class Tween<T>(EngineObject target, string property, float seconds, Func<T> get, Action<T> set, Func<T, T, float, T> between, T end)
    : Tween(target, property, seconds) where T : struct
{
    T start;
    bool begun;

    private protected override void Begin()
    {
        if (begun)
            return;
        begun = true;
        start = get();
    }

    private protected override void Apply(float share) => set(share >= 1 ? end : between(start, end, share));
}
