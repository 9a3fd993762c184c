/*
 * Works out an object's place in the world from its local position, rotation and scale and its
 * parent's matrix, and caches the result. Setters store a local value and call MarkMoved, which
 * passes the mark down the tree and tells the watchers; the next read of World or Rotation runs
 * UpdateWorld, which brings the parent up to date first. World-space setters convert into the
 * parent's space and end in the local ones. A placement, while set, stands in for the stored local
 * position.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>Takes over where an object stands among its parent's children: rectangles of the interface do.</summary>
public interface IPlacement
{
    Vector3 LocalPosition { get; set; }
}

/// <summary>Is told once when an object that stood still has moved; reading the object's place arms it again.</summary>
public interface IMoveWatcher
{
    void Moved();
}

public sealed partial class SceneObject
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    Quaternion worldRotation = Quaternion.Identity;
    bool moved = true;
    List<IMoveWatcher>? watchers;
    /// <summary>
    /// While this is set, localPosition keeps its last value unused; SetPlacement(null) brings that
    /// value back.
    /// </summary>
    IPlacement? placement;

    public Vector3 LocalPosition
    {
        get => placement is null ? localPosition : placement.LocalPosition;
        set
        {
            if (placement is not null)
            {
                // Nothing is marked here: the placement must call MarkMoved when its position
                // changes, or World stays stale.
                placement.LocalPosition = value;
                return;
            }
            if (localPosition == value)
                return;
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 LocalEuler
    {
        get => Rotations.ToEuler(localRotation);
        set => LocalRotation = Rotations.Euler(value);
    }

    public Matrix4x4 World
    {
        get
        {
            if (moved)
                UpdateWorld();
            return world;
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        // Under an unturned parent at (10, 0, 0) with scale 2, the world point (14, 0, 0) is
        // stored as (2, 0, 0).
        set => LocalPosition = parent is null ? value : parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (moved)
                UpdateWorld();
            return worldRotation;
        }
        // Undoes the parent's turn, so that parent * local in UpdateWorld gives the value back:
        // below a parent turned 90 degrees about Y, a world turn of 120 is stored as 30.
        set => LocalRotation = parent is null ? value : Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.Euler(value);
    }

    /// <summary>The scale along the object's own axes, as far as turned parents with uneven scales allow.</summary>
    public Vector3 WorldScale
    {
        get
        {
            // The first three rows are the object's scaled axes. Lengths lose the sign, so a
            // mirrored scale of -2 reads as 2.
            var m = World;
            return new Vector3(
                new Vector3(m.M11, m.M12, m.M13).Length(),
                new Vector3(m.M21, m.M22, m.M23).Length(),
                new Vector3(m.M31, m.M32, m.M33).Length());
        }
    }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Rotations.Look(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    /// <summary>
    /// A matrix flattened by a zero scale has no inverse; the answer is then the local origin.
    /// </summary>
    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>Moves along the object's own axes.</summary>
    public void Move(Vector3 step) => Position += Vector3.Transform(step, Rotation);

    public void LookAt(Vector3 point) => Rotation = Rotations.Look(point - Position);

    public void Place(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    public void Watch(IMoveWatcher watcher) => (watchers ??= []).Add(watcher);

    public void Unwatch(IMoveWatcher watcher) => watchers?.Remove(watcher);

    /// <summary>Who decides the local position, if not the object itself.</summary>
    internal IPlacement? Placement => placement;

    /// <summary>Hands the local position over to (or, with none, takes it back from) a component.</summary>
    public void SetPlacement(IPlacement? value)
    {
        placement = value;
        MarkMoved();
    }

    /// <summary>For placements whose position changed by itself.</summary>
    public void MarkMoved()
    {
        // All below a moved object are marked already, so the walk stops there.
        if (moved)
            return;
        // Set before the watchers are called, so that one reading World inside Moved gets a new
        // matrix, not the old cache.
        moved = true;
        if (watchers is not null)
            foreach (var watcher in watchers)
                watcher.Moved();
        foreach (var child in children)
            child.MarkMoved();
    }

    /// <summary>
    /// Clears the mark first, since MarkMoved returns at once on a marked object and the watchers
    /// would not be told.
    /// </summary>
    void MovedByParent()
    {
        moved = false;
        MarkMoved();
    }

    void UpdateWorld()
    {
        var position = LocalPosition;
        world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        world.Translation = position;
        worldRotation = localRotation;
        if (parent is not null)
        {
            // Reading parent.World refreshes a marked parent, and the next line needs that: it
            // takes the parent's worldRotation field without looking at the mark.
            world *= parent.World;
            worldRotation = Quaternion.Normalize(parent.worldRotation * localRotation);
        }
        moved = false;
    }

    void RestoreWorld(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        // Scale is stored relative to the parent: a world scale of 6 below a parent of 2 becomes
        // 3, and below a parent of 0 it becomes 0.
        var above = parent is null ? Vector3.One : parent.WorldScale;
        LocalScale = new Vector3(Ratio(scale.X, above.X), Ratio(scale.Y, above.Y), Ratio(scale.Z, above.Z));
    }

    static float Ratio(float part, float whole) => whole == 0 ? 0 : part / whole;
}
