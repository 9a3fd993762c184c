using System.Numerics;
using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>
/// A shape that queries hit and volumes notice. It follows its object at once, also while the game is paused.
/// </summary>
public abstract class Collider : Component, IMoveWatcher, IDynamicTreeProxy
{
    Bounds bounds;
    bool stale = true;

    /// <summary>A volume: it notices bodies and stops nothing.</summary>
    public bool IsTrigger { get; set; }

    public Vector3 Center { get; set; }

    public PhysicsMaterial? Material { get; set; }

    /// <summary>The box around the shape in the world.</summary>
    public Bounds Bounds
    {
        get
        {
            Refresh();
            return bounds;
        }
    }

    /// <summary>The body on this object or the nearest above it.</summary>
    public Body? Body => SceneObject.GetInParents<Body>();

    int IDynamicTreeProxy.NodePtr { get; set; } = -1;

    int IPartitionedSetIndex.SetIndex { get; set; } = -1;

    JVector IDynamicTreeProxy.Velocity => JVector.Zero;

    JBoundingBox IDynamicTreeProxy.WorldBoundingBox => bounds.ToJitter();

    /// <summary>Volumes among which this one is, to be left when it goes.</summary>
    [field: NonSerialized]
    internal TriggerVolume? Volume { get; set; }

    /// <summary>The shape's point nearest to the given one, or that point itself inside.</summary>
    public abstract Vector3 Nearest(Vector3 point);

    public bool Holds(Vector3 point) => Nearest(point) == point;

    /// <summary>Tests a ray against this collider alone.</summary>
    public bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity)
    {
        Refresh();
        return Hits(ray, length, out hit);
    }

    /// <summary>After a change of the shape's own measures.</summary>
    public void ShapeChanged() => ((IMoveWatcher)this).Moved();

    void IMoveWatcher.Moved()
    {
        if (stale)
            return;
        stale = true;
        if (IsActive)
            Physics.World.Stale(this);
    }

    protected internal override void OnEnable()
    {
        SceneObject.Watch(this);
        stale = true;
        Physics.World.Add(this);
    }

    protected internal override void OnDisable()
    {
        SceneObject.Unwatch(this);
        Physics.World.Remove(this);
    }

    internal bool Refresh()
    {
        if (!stale)
            return false;
        // Reading the object's place arms the watch again.
        _ = SceneObject.World;
        stale = false;
        bounds = Measure();
        return true;
    }

    /// <summary>Works out the world shape and the box around it.</summary>
    private protected abstract Bounds Measure();

    private protected abstract bool Hits(Ray ray, float length, out RayHit hit);

    /// <summary>Whether a ball touches the shape.</summary>
    internal abstract bool Touches(Vector3 center, float radius);

    internal abstract bool Touches(ConvexCollider other);

    /// <summary>How far a ball flies before it touches; 0 when it does so at its start.</summary>
    internal abstract bool Sweep(Ray path, float radius, float length, out RayHit hit);
}
