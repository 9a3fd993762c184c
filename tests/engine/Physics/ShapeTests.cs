/*
 * Compares ray and sweep queries with a slow search that shares nothing with them but the shape's
 * own Holds and Nearest. In each round a random shape is made and a ray aimed near it; Walk steps
 * along the ray to find the first point inside, and the query must agree within a few steps. The
 * random numbers have a fixed seed, so a round named in a failure message comes again, but an
 * added or moved draw changes the rounds after it.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

/// <summary>Rays and flying balls against shapes at any place, turn and size, compared with walking along in small steps.</summary>
public sealed class ShapeTests : IDisposable
{
    const float Step = 0.02f;
    const float Reach = 16;

    readonly TestApp test = new();
    readonly Random random = new(3);
    readonly RayHit[] hits = new RayHit[8];

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(typeof(BoxCollider))]
    [InlineData(typeof(SphereCollider))]
    [InlineData(typeof(CapsuleCollider))]
    public void Rays_and_balls_stop_where_the_shape_begins(Type kind)
    {
        var (met, touched) = (0, 0);
        for (var round = 0; round < 200; round++)
        {
            // One scale serves the three axes, so spheres and capsules stay round.
            var holder = new SceneObject("Shape") { Position = Any(2), Rotation = Rotations.Euler(Any(180)), LocalScale = new Vector3(0.6f + random.NextSingle()) };
            var shape = (Collider)holder.Add(kind);
            shape.Center = Any(0.5f);
            if (shape is CapsuleCollider capsule)
                (capsule.Axis, capsule.Height) = ((CapsuleAxis)random.Next(3), 0.8f + (2 * random.NextSingle()));
            if (shape is BoxCollider box)
                box.Size = new Vector3(0.3f) + Vector3.Abs(Any(2));

            var start = Any(6);
            var ray = new Ray(start, holder.Position + Any(1.5f) - start);
            var walked = Walk(at => shape.Holds(at), ray);
            var hit = Physics.Ray(ray, out var found, Reach);
            // A result of 0 means the ray starts inside the shape, and neither branch judges it.
            // With null the steps met nothing, but the ray may have clipped a corner between two
            // of them, so a point just under the reported surface must lie inside.
            if (walked is > 0)
            {
                met++;
                Assert.True(hit && MathF.Abs(found.Distance - walked.Value) < Step * 2, $"{round}: ray {found.Distance} instead of {walked}");
                Assert.True(Vector3.Dot(found.Normal, ray.Direction) <= 0.01f && MathF.Abs(found.Normal.Length() - 1) < 0.01f, $"{round}: normal");
            }
            else if (walked is null && hit)
                Assert.True(shape.Holds(found.Point - (found.Normal * 0.01f)), $"{round}: ray met nothing at {found.Distance}");

            const float Radius = 0.7f;
            var count = Physics.Sweep(ray, Radius, hits, Reach);
            // A flying ball touches the shape once its centre is within the radius of the nearest
            // point. A touch at the very start counts as well, with distance 0.
            if (Walk(at => Vector3.Distance(shape.Nearest(at), at) <= Radius, ray) is { } first)
            {
                touched++;
                Assert.True(count == 1 && MathF.Abs(hits[0].Distance - first) < Step * 3, $"{round}: ball {(count == 1 ? hits[0].Distance : -1)} instead of {first}");
            }
            // The count of 1 above holds only if the shape of the round before is gone.
            holder.DestroyNow();
        }
        // Guards against a test that passes because hardly any ray or ball met its shape.
        Assert.True(met > 20 && touched > 60, $"{met} and {touched}");
    }

    /// <summary>
    /// The point returned lies up to one step behind the true surface, which is why the comparisons
    /// allow a few steps.
    /// </summary>
    static float? Walk(Func<Vector3, bool> isInside, Ray ray)
    {
        for (var at = 0f; at < Reach - 0.1f; at += Step)
            if (isInside(ray.At(at)))
                return at;
        return null;
    }

    /// <summary>
    /// Each component lies between -size and size.
    /// </summary>
    Vector3 Any(float size) => (new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) - new Vector3(0.5f)) * 2 * size;
}
