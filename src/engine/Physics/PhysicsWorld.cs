using System.Numerics;
using Jitter2.Collision;
using Jitter2.DataStructures;

namespace Zelk.Engine;

/// <summary>All active colliders in one tree of boxes, brought up to date before each question.</summary>
public sealed class PhysicsWorld : Service
{
    /// <summary>Longer than any level; boxes of endless rays would not be numbers.</summary>
    const float Far = 100_000;

    readonly DynamicTree tree = new(static (_, _) => false);
    readonly List<Collider> stale = [];
    readonly List<Collider> candidates = [];

    internal TriggerCalls Triggers { get; } = new();

    internal Simulation Simulation { get; } = new();

    internal void Add(Collider collider)
    {
        collider.Refresh();
        tree.AddProxy(collider, active: false);
        Triggers.Add(collider);
    }

    internal void Remove(Collider collider)
    {
        stale.Remove(collider);
        tree.RemoveProxy(collider);
        Triggers.Remove(collider);
        Simulation.Forget(collider);
    }

    internal void Stale(Collider collider) => stale.Add(collider);

    /// <summary>The active colliders whose boxes meet a box. The list is valid until the next question.</summary>
    internal List<Collider> Near(Bounds box)
    {
        CatchUp();
        candidates.Clear();
        var sink = new Sink(candidates);
        tree.Query(ref sink, box.ToJitter());
        return candidates;
    }

    internal int RayAll(Ray ray, Span<RayHit> hits, float length, int mask, bool triggers)
    {
        var count = 0;
        foreach (var collider in Near(new Bounds(ray.Origin, ray.Origin).With(ray.At(MathF.Min(length, Far)))))
            if (count < hits.Length && Wanted(collider, mask, triggers) && collider.Ray(ray, out var hit, length))
                hits[count++] = hit;
        return count;
    }

    internal bool Ray(Ray ray, out RayHit nearest, float length, int mask, bool triggers)
    {
        var found = false;
        nearest = default;
        foreach (var collider in Near(new Bounds(ray.Origin, ray.Origin).With(ray.At(MathF.Min(length, Far)))))
        {
            if (!Wanted(collider, mask, triggers) || !collider.Ray(ray, out var hit, length))
                continue;
            (found, nearest, length) = (true, hit, hit.Distance);
        }
        return found;
    }

    internal int Overlap(Vector3 center, float radius, Span<Collider> found, int mask, bool triggers)
    {
        var count = 0;
        foreach (var collider in Near(Bounds.Around(center, new Vector3(radius * 2))))
            if (count < found.Length && Wanted(collider, mask, triggers) && collider.Touches(center, radius))
                found[count++] = collider;
        return count;
    }

    internal int Sweep(Ray path, float radius, Span<RayHit> hits, float length, int mask, bool triggers)
    {
        var count = 0;
        foreach (var collider in Near(new Bounds(path.Origin, path.Origin).With(path.At(MathF.Min(length, Far))).Grown(radius)))
            if (count < hits.Length && Wanted(collider, mask, triggers) && collider.Sweep(path, radius, length, out var hit))
                hits[count++] = hit;
        return count;
    }

    protected override void OnBegin() => App.Frame.Add(FramePhase.Physics, Step);

    public override void Dispose() => Simulation.Dispose();

    static bool Wanted(Collider collider, int mask, bool triggers) =>
        (mask >> collider.SceneObject.Layer & 1) != 0 && (triggers || !collider.IsTrigger);

    void Step()
    {
        var delta = App.Clock.Delta;
        if (delta <= 0)
            return;
        Simulation.Step(this, delta);
        Triggers.Step(this);
    }

    void CatchUp()
    {
        // Measuring a shape may move nothing, so the list does not grow here.
        foreach (var collider in stale)
            if (collider.Refresh())
                tree.Update(collider);
        stale.Clear();
    }

    readonly struct Sink(List<Collider> into) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item) => into.Add((Collider)item);
    }
}
