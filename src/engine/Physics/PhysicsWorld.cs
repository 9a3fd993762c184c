using System.Numerics;

namespace Zelk.Engine;

/// <summary>All running colliders, and what happens to them each frame.</summary>
public sealed class PhysicsWorld : Service
{
    readonly BoundsTree tree = new();
    readonly List<Collider> moved = [];
    readonly List<Collider> near = [];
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
        collider.Leaf = tree.Add(collider.Bounds, collider);
        Triggers.Changed(collider);
    }

    internal void Remove(Collider collider)
    {
        if (collider.Leaf == BoundsTree.None)
            return;
        tree.Remove(collider.Leaf);
        collider.Leaf = BoundsTree.None;
        if (collider.IsMoved)
            moved.Remove(collider);
        collider.IsMoved = false;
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
    internal List<Collider> Near(Bounds box)
    {
        Refresh();
        tree.Collect(box, near);
        return near;
    }

    internal List<Collider> Near(Ray ray, float radius, float length)
    {
        Refresh();
        tree.Collect(ray, radius, length, near);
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
        foreach (var collider in moved)
        {
            tree.Move(collider.Leaf, collider.Bounds);
            collider.IsMoved = false;
        }
        moved.Clear();
    }
}
