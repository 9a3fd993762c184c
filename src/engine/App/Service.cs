namespace Zelk.Engine;

/// <summary>A part of the engine that lives as long as the application: physics, animation, sound, the interface.</summary>
public abstract class Service : IDisposable
{
    protected App App { get; private set; } = null!;

    internal void Begin(App app)
    {
        App = app;
        OnBegin();
    }

    /// <summary>Register frame work with <c>App.Frame</c> and loaders with <c>App.Assets</c> here.</summary>
    protected virtual void OnBegin()
    {
    }

    public virtual void Dispose()
    {
    }
}
