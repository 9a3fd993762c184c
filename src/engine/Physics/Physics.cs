using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Questions about what stands where. Answers are right for what was moved, made or switched in the same call.
/// They fill the caller's buffer in no order; what does not fit is left out.
/// </summary>
public static class Physics
{
    /// <summary>A grown person is 3.6 units tall, so things fall twice as many units as they would metres.</summary>
    public static Vector3 Gravity { get; set; } = new(0, -19.6f, 0);

    internal static PhysicsWorld World => App.Current.Get<PhysicsWorld>();

    /// <summary>The nearest hit. Rays pass through what they start in.</summary>
    public static bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int mask = Layers.DefaultMask, bool triggers = false)
    {
        hit = default;
        var found = false;
        foreach (Collider collider in World.Near(ray, 0, length))
            if (Counts(collider, mask, triggers) && collider.Ray(ray, out var next, length))
                (hit, length, found) = (next, next.Distance, true);
        return found;
    }

    /// <summary>One hit for each collider on the way.</summary>
    public static int RayAll(Ray ray, Span<RayHit> hits, float length = float.PositiveInfinity, int mask = Layers.DefaultMask, bool triggers = false)
    {
        var count = 0;
        foreach (Collider collider in World.Near(ray, 0, length))
            if (count < hits.Length && Counts(collider, mask, triggers) && collider.Ray(ray, out var hit, length))
                hits[count++] = hit;
        return count;
    }

    /// <summary>What a ball touches.</summary>
    public static int Overlap(Vector3 center, float radius, Span<Collider> found, int mask = Layers.DefaultMask, bool triggers = false)
    {
        var count = 0;
        foreach (Collider collider in World.Near(new Bounds(center, center).Grown(radius)))
            if (count < found.Length && Counts(collider, mask, triggers) && collider.Touches(center, radius))
                found[count++] = collider;
        return count;
    }

    /// <summary>What a flying ball touches, also what it touches at its start (distance 0).</summary>
    public static int Sweep(Ray path, float radius, Span<RayHit> hits, float length = float.PositiveInfinity, int mask = Layers.DefaultMask, bool triggers = false)
    {
        var count = 0;
        foreach (Collider collider in World.Near(path, radius, length))
            if (count < hits.Length && Counts(collider, mask, triggers) && collider.Sweep(path, radius, length, out var hit))
                hits[count++] = hit;
        return count;
    }

    /// <summary>Bodies on the one layer pass through what is on the other, and enter none of its volumes.</summary>
    public static void IgnoreLayers(int a, int b, bool ignore = true) => World.IgnorePair(a, b, ignore);

    static bool Counts(Collider collider, int mask, bool triggers) =>
        Layers.Has(mask, collider.SceneObject.Layer) && (triggers || !collider.IsTrigger);
}
