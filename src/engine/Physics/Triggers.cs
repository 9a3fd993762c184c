using Jitter2.Collision;

namespace Zelk.Engine;

/// <summary>
/// Tells volumes who comes, stays and goes. Each step looks at what is true now, not at movements, so that being
/// created, switched on or carried inside counts as coming, and being removed as going.
/// </summary>
sealed class Triggers(PhysicsWorld world)
{
    static readonly Comparison<IDynamicTreeProxy> ByAge = (a, b) => ((Collider)a).Id.CompareTo(((Collider)b).Id);

    readonly List<Volume> volumes = [];
    readonly List<Volume> closed = [];
    readonly List<TriggerCall> calls = [];
    int stamp;

    public void Changed(Collider collider)
    {
        var at = Find(collider);
        if (collider.IsTrigger && at < 0)
            volumes.Add(new Volume(collider));
        else if (!collider.IsTrigger && at >= 0)
            Close(at);
    }

    public void Removed(Collider collider)
    {
        var at = Find(collider);
        if (at >= 0)
            Close(at);
        // Once it is gone, nobody could tell any more whose collider left. While paused it has to wait all the same.
        if (collider.Volumes == 0 || Time.Scale <= 0 || !(collider.IsGoing || collider.SceneObject.IsLosingItsPlace))
            return;
        // Who is told may switch volumes on and off.
        for (var i = volumes.Count - 1; i >= 0; i--)
            if (i < volumes.Count && volumes[i].Collider.IsActive && volumes[i].Forget(collider))
                new TriggerCall(TriggerKind.Exit, volumes[i], collider).Raise();
    }

    /// <summary>Volumes that were switched off tell who was inside, after all disable steps.</summary>
    public void TellClosed()
    {
        if (closed.Count == 0 || Time.Scale <= 0)
            return;
        var going = closed.ToArray();
        closed.Clear();
        var left = new List<TriggerCall>();
        foreach (var volume in going)
            volume.Empty(left);
        foreach (var call in left)
            call.Raise();
    }

    public void Step()
    {
        TellClosed();
        calls.Clear();
        stamp++;
        foreach (var volume in volumes)
        {
            var own = volume.Collider;
            var near = world.Near(own.Bounds);
            // Who comes at the same time is told by age, so that a run repeats.
            near.Sort(ByAge);
            foreach (Collider other in near)
                if (Enters(other, own) && Overlap.Test(own, other))
                    volume.Note(other, stamp, calls);
            volume.Sweep(stamp, calls);
        }
        foreach (var call in calls)
            call.Raise();
    }

    bool Enters(Collider other, Collider volume) =>
        !other.IsTrigger
        && !world.Ignores(other.SceneObject.Layer, volume.SceneObject.Layer)
        && other.Bounds.Meets(volume.Bounds)
        && other.Body is { Detection: true, Enabled: true };

    void Close(int at)
    {
        if (volumes[at].IsEmpty)
        {
            volumes.RemoveAt(at);
            return;
        }
        closed.Add(volumes[at]);
        volumes.RemoveAt(at);
    }

    int Find(Collider collider)
    {
        for (var i = 0; i < volumes.Count; i++)
            if (ReferenceEquals(volumes[i].Collider, collider))
                return i;
        return -1;
    }
}
