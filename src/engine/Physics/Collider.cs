using System.Numerics;
using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Zelk.Engine;

/// <summary>
/// A shape that queries hit and volumes notice. It follows its object at once: whoever has just moved,
/// turned or scaled the object measures and finds the collider at its new place, also while the game is paused.
/// </summary>
public abstract class Collider : Component, IMoveWatcher, IDynamicTreeProxy
{
    Vector3 center;
    bool isTrigger;

    [NonSerialized]
    Bounds bounds;

    [NonSerialized]
    bool stale = true;

    /// <summary>In the object's own space.</summary>
    public Vector3 Center
    {
        get => center;
        set
        {
            center = value;
            ShapeChanged();
        }
    }

    /// <summary>A volume that bodies pass through; components beside it are told who comes and goes.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            if (isTrigger == value)
                return;
            isTrigger = value;
            if (IsRunning)
                Physics.World.Triggers.Changed(this);
        }
    }

    public PhysicsMaterial? Material { get; set; }

    /// <summary>What falls sinks into it, and comes to rest on the ground below.</summary>
    [field: NonSerialized]
    internal bool GivesWay { get; set; }

    /// <summary>The box around it in the world.</summary>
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

    /// <summary>Its place in the tree of all colliders, which also wants the other numbers.</summary>
    [field: NonSerialized]
    int IDynamicTreeProxy.NodePtr { get; set; }

    [field: NonSerialized]
    int IPartitionedSetIndex.SetIndex { get; set; } = -1;

    JVector IDynamicTreeProxy.Velocity => default;

    JBoundingBox IDynamicTreeProxy.WorldBoundingBox => Bounds.ToJitter();

    /// <summary>Queries find it.</summary>
    [field: NonSerialized]
    internal bool IsPlanted { get; set; }

    /// <summary>It has moved, and the tree has not been told yet.</summary>
    [field: NonSerialized]
    internal bool IsMoved { get; set; }

    /// <summary>How many volumes it is inside.</summary>
    [field: NonSerialized]
    internal int Volumes { get; set; }

    /// <summary>The shape as a part of a simulated body; none for surfaces, which only levels have.</summary>
    internal virtual BodyPart? Part => null;

    internal bool IsRunning => (State & ComponentState.Running) != 0;

    /// <summary>The collider's point nearest to the given one, which is that point itself inside.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        Refresh();
        return Distance(point, float.PositiveInfinity, out var nearest, out _) <= 0 ? point : nearest;
    }

    /// <summary>Whether a point of the world lies inside.</summary>
    public virtual bool Holds(Vector3 point)
    {
        Refresh();
        return Distance(point, float.PositiveInfinity, out _, out _) <= 0;
    }

    /// <summary>Tests a ray against this collider alone, enabled or not. A ray that starts inside passes through.</summary>
    public bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity)
    {
        Refresh();
        hit = default;
        // Starting near the shape keeps the numbers small and the result exact for rays from far away.
        var skip = MathF.Max(0, Vector3.Dot(bounds.Center - ray.Origin, ray.Direction) - bounds.Extents.Length() - 1);
        if (skip > length || !Cast(new Ray(ray.At(skip), ray.Direction), length - skip, out var distance, out var normal))
            return false;
        distance += skip;
        hit = new RayHit(this, ray.At(distance), normal, distance);
        return true;
    }

    /// <summary>After a change of the shape that the collider cannot see, such as of a mesh's own corners.</summary>
    public virtual void ShapeChanged() => MarkStale();

    void IMoveWatcher.Moved() => MarkStale();

    /// <summary>Brings the shape to where its object is now.</summary>
    internal void Refresh()
    {
        // Nobody tells a collider that is switched off about moves.
        if (!stale && IsRunning)
            return;
        bounds = Place(SceneObject.World, SceneObject.Rotation, SceneObject.WorldScale);
        stale = false;
    }

    /// <summary>Moves a sphere along a ray; one that touches the shape at its start hits at distance 0.</summary>
    internal bool Sweep(Ray ray, float radius, float length, out RayHit hit)
    {
        Refresh();
        hit = default;
        var grown = bounds.Grown(radius);
        var travelled = grown.Contains(ray.Origin) ? 0 : grown.Enter(ray, length);
        // The distance to the shape is always a safe step, so the sphere walks up to it.
        for (var step = 0; step < 96 && travelled <= length; step++)
        {
            var at = ray.At(travelled);
            var gap = Distance(at, float.PositiveInfinity, out var nearest, out var normal) - radius;
            if (gap < 0.001f)
            {
                hit = new RayHit(this, nearest, normal, travelled);
                return true;
            }
            if (!float.IsFinite(gap))
                return false;
            travelled += gap;
            if (!grown.Contains(ray.At(travelled)))
                return false;
        }
        return false;
    }

    internal bool Touches(Vector3 point, float radius)
    {
        Refresh();
        return Distance(point, radius, out _, out _) <= radius;
    }

    /// <summary>The point furthest along a direction, which is all that tests between two shapes need.</summary>
    internal abstract Vector3 Furthest(Vector3 direction);

    /// <summary>
    /// From a point to the surface, negative inside solid shapes. Surfaces further than <paramref name="most"/>
    /// may be left out, which gives infinity.
    /// </summary>
    internal abstract float Distance(Vector3 point, float most, out Vector3 nearest, out Vector3 normal);

    /// <summary>Whether a point is inside, or behind a face of what has no inside of its own.</summary>
    internal virtual bool Swallows(Vector3 point) => Holds(point);

    /// <summary>Where a sphere presses against the shape, for simulated bodies; gives the number of places.</summary>
    internal virtual int Press(Vector3 point, float radius, Span<Contact> into)
    {
        Refresh();
        var distance = Distance(point, radius, out var nearest, out var normal);
        if (distance >= radius)
            return 0;
        into[0] = new Contact(nearest, normal, 0);
        return 1;
    }

    /// <summary>Works out the shape in the world and gives the box around it.</summary>
    protected abstract Bounds Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale);

    protected abstract bool Cast(Ray ray, float length, out float distance, out Vector3 normal);

    protected internal override void OnEnable()
    {
        stale = true;
        SceneObject.Watch(this);
        Physics.World.Add(this);
    }

    protected internal override void OnDisable()
    {
        SceneObject.Unwatch(this);
        Physics.World.Remove(this);
    }

    void MarkStale()
    {
        if (stale)
            return;
        stale = true;
        if (IsPlanted)
            Physics.World.MarkMoved(this);
    }
}
