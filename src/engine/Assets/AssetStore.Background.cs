namespace Zelk.Engine;

public sealed partial class AssetStore
{
    readonly List<PendingLoad> pending = [];

    /// <summary>
    /// Loads in the background. The callback comes exactly once, in a later frame, with the asset or none.
    /// </summary>
    public void LoadInBackground<T>(string path, Action<T?> done) where T : EngineObject
    {
        path = Varied(OneName(path));
        // Held until then: the last one who referred to it may leave meanwhile.
        if (Cached(path, typeof(T)) is T known)
        {
            pending.Add(new PendingLoad(Task.CompletedTask, () => done(known)));
            return;
        }
        var work = Task.Run<(AssetLoader, AssetFile, object?)?>(() => Locate(path, typeof(T)) is var (loader, file) ? (loader, file, Decode(loader, file)) : null);
        pending.Add(new PendingLoad(work, () => done(Finish<T>(path, work))));
    }

    internal void DeliverLoaded()
    {
        // What is asked for meanwhile comes in a later frame.
        var (count, at) = (pending.Count, 0);
        for (; count > 0; count--)
        {
            // Headless frames take no time at all, so a load that game logic waits for is waited for here.
            if (pending[at].Work.IsCompleted || !App.Current.Host.HasWindow)
            {
                var load = pending[at];
                pending.RemoveAt(at);
                Deliver(load);
            }
            else
                at++;
        }
    }

    static void Deliver(PendingLoad load)
    {
        try
        {
            load.Deliver();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    T? Finish<T>(string path, Task<(AssetLoader Loader, AssetFile File, object? Decoded)?> work) where T : EngineObject
    {
        if (Cached(path, typeof(T)) is T known)
            return known;
        try
        {
            return work.GetAwaiter().GetResult() is var (loader, file, decoded)
                ? (T?)Keep(path, Make(loader, file, () => decoded, typeof(T)))
                : null;
        }
        catch (Exception e)
        {
            Log.Error($"'{path}' could not be loaded: {e.Message}");
            return null;
        }
    }

    sealed record PendingLoad(Task Work, Action Deliver);
}
