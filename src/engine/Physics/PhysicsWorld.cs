using System.Numerics;
using Jitter2.Collision;

namespace Zelk.Engine;

/// <summary>All running colliders, and what happens to them each frame.</summary>
public sealed class PhysicsWorld : Service
{
    /// <summary>No level is larger, in units.</summary>
    const float Far = 10000;

    /// <summary>Boxes within boxes. Which of them touch is no question for it.</summary>
    readonly DynamicTree tree = new(static (_, _) => false);
    readonly List<Collider> moved = [];
    readonly List<IDynamicTreeProxy> near = [];
    readonly int[] ignored = new int[32];

    public PhysicsWorld()
    {
        Triggers = new Triggers(this);
        Simulation = new Simulation(this);
    }

    /// <summary>How many bodies are simulated; frozen ones are not.</summary>
    public int Falling => Simulation.Count;

    internal Triggers Triggers { get; }

    internal Simulation Simulation { get; }

    public override void Dispose() => Simulation.Dispose();

    internal void Add(Collider collider)
    {
        // What is made is mostly moved at once, so it waits for the first question.
        MarkMoved(collider);
        Triggers.Changed(collider);
    }

    internal void Remove(Collider collider)
    {
        if (collider.IsPlanted)
            tree.RemoveProxy(collider);
        if (collider.IsMoved)
            moved.Remove(collider);
        collider.IsPlanted = collider.IsMoved = false;
        Triggers.Removed(collider);
    }

    internal void MarkMoved(Collider collider)
    {
        if (collider.IsMoved)
            return;
        collider.IsMoved = true;
        moved.Add(collider);
    }

    internal void IgnorePair(int layer, int other, bool ignore)
    {
        ignored[layer] = ignore ? ignored[layer] | (1 << other) : ignored[layer] & ~(1 << other);
        ignored[other] = ignore ? ignored[other] | (1 << layer) : ignored[other] & ~(1 << layer);
    }

    internal bool Ignores(int layer, int other) => (ignored[layer] & (1 << other)) != 0;

    /// <summary>Colliders whose boxes come near; the list is used again by the next call.</summary>
    internal List<IDynamicTreeProxy> Near(Bounds box)
    {
        Refresh();
        near.Clear();
        tree.Query(near, box.ToJitter());
        return near;
    }

    /// <summary>What a ball may meet that moves along a ray; the boxes of short ways are small.</summary>
    internal List<IDynamicTreeProxy> Near(Ray ray, float radius, float length)
    {
        const float Short = 100;
        if (length < Short || radius > 0)
            return Near(Bounds.Of([ray.Origin, ray.At(MathF.Min(length, Far))]).Grown(radius));
        Refresh();
        near.Clear();
        tree.Query(near, ray.Origin.ToJitter(), ray.Direction.ToJitter());
        return near;
    }

    protected override void OnBegin() => App.Frame.Add(FramePhase.Physics, Step);

    void Step()
    {
        var delta = App.Clock.Delta;
        if (delta <= 0)
            return;
        Simulation.Step(delta);
        Triggers.Step();
    }

    void Refresh()
    {
        if (moved.Count == 0)
            return;
        var done = 0;
        try
        {
            while (done < moved.Count)
                Plant(moved[done++]);
        }
        finally
        {
            // One whose size is beyond all numbers must not stand in the way of the others.
            moved.RemoveRange(0, done);
        }
    }

    void Plant(Collider collider)
    {
        collider.IsMoved = false;
        if (collider.IsPlanted)
            tree.Update(collider);
        else
            tree.AddProxy(collider, active: false);
        collider.IsPlanted = true;
    }
}
