namespace Zelk.Engine;

/// <summary>An asset that a window's renderer keeps a twin of on the graphics card.</summary>
public abstract class GraphicsResource : EngineObject
{
    /// <summary>Counts changes, so that the twin knows when it is old.</summary>
    [field: NonSerialized]
    internal int Version { get; private set; } = 1;

    [field: NonSerialized]
    internal IDisposable? Twin { get; set; }

    /// <summary>Frees the memory now; whoever still refers to the asset finds it absent.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Twin?.Dispose();
        Twin = null;
        MarkDestroyed();
        OnDestroyed();
    }

    /// <summary>Call after writing into arrays that the asset already holds.</summary>
    public void MarkChanged() => Version++;

    protected virtual void OnDestroyed()
    {
    }
}
