using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Questions about what stands where. Answers are right for what was moved, made or switched in the same call.
/// Hits fill the caller's buffer in no order; what does not fit is left out.
/// </summary>
public static class Physics
{
    internal static PhysicsWorld World => App.Current.Get<PhysicsWorld>();

    /// <summary>The nearest hit.</summary>
    public static bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int mask = Layers.DefaultMask, bool triggers = false) =>
        World.Ray(ray, out hit, length, mask, triggers);

    public static int RayAll(Ray ray, Span<RayHit> hits, float length = float.PositiveInfinity, int mask = Layers.DefaultMask, bool triggers = false) =>
        World.RayAll(ray, hits, length, mask, triggers);

    /// <summary>What a ball touches.</summary>
    public static int Overlap(Vector3 center, float radius, Span<Collider> found, int mask = Layers.DefaultMask, bool triggers = false) =>
        World.Overlap(center, radius, found, mask, triggers);

    /// <summary>What a flying ball touches, also what it touches at its start (distance 0).</summary>
    public static int Sweep(Ray path, float radius, Span<RayHit> hits, float length = float.PositiveInfinity, int mask = Layers.DefaultMask, bool triggers = false) =>
        World.Sweep(path, radius, hits, length, mask, triggers);

    /// <summary>Simulated bodies on the one layer pass through what is on the other.</summary>
    public static void IgnoreLayers(int a, int b, bool ignore = true) => World.Simulation.IgnoreLayers(a, b, ignore);
}
