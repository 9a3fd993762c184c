/*
 * Checks that rays, sweeps, overlaps, bounds and nearest points agree with where the colliders are
 * at the moment of the call. No test runs a frame: each places colliders with Make, writes
 * transforms or switches and asks straight away, so the queries themselves must take up what has
 * changed. Expected numbers follow from the sizes and places given. Floor is also the ground of
 * the falling tests, so a change to it reaches them too.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class QueryTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Colliders_bounds_and_queries_follow_a_written_transform_in_the_same_call()
    {
        Time.Scale = 0;
        var crate = Make<BoxCollider>(new Vector3(0, 1, 0));
        crate.Size = new Vector3(2, 2, 4);
        var down = new Ray(new Vector3(10, 20, 0), -Vector3.UnitY);
        // The crate reaches only to x = 1 and the ray comes down at x = 10. Once moved there, its
        // top is at y = 2, and 20 - 2 gives the 18 below.
        Assert.False(Physics.Ray(down, out _));

        crate.SceneObject.Position = new Vector3(10, 1, 0);
        Assert.True(Physics.Ray(down, out var hit));
        Assert.Equal(18, hit.Distance, 3);

        crate.SceneObject.Rotation = Rotations.Yaw(90);
        // A quarter turn brings the side of 4 from Z to X. Scaling by 3 then makes 2, 2, 4 into
        // 12, 6, 6 in world axes.
        Assert.Equal(4, crate.Bounds.Size.X, 3);
        crate.SceneObject.LocalScale = new Vector3(3);
        Assert.Equal(new Vector3(12, 6, 6), Round(crate.Bounds.Size));

        // Also when a parent moves, and when the collider is nobody's direct concern.
        var parent = new SceneObject("Cart");
        crate.SceneObject.SetParent(parent);
        parent.Position = new Vector3(100, 0, 0);
        // The crate stood at x = 10 when it was given a parent at the origin, so moving the parent
        // by 100 takes it to 110.
        Assert.Equal(110, crate.Bounds.Center.X, 3);
        Assert.False(Physics.Ray(down, out _));
        crate.Enabled = false;
        parent.Position = Vector3.Zero;
        // A disabled collider is left out of queries but its bounds must still follow the parent.
        Assert.Equal(10, crate.Bounds.Center.X, 3);
        Assert.False(Physics.Ray(down, out _));
        crate.Enabled = true;
        Assert.True(Physics.Ray(down, out _));
    }

    [Fact]
    public void One_that_is_larger_than_all_numbers_hides_no_other()
    {
        // A number this large still fits a float, but its square does not and becomes infinite, so
        // sums built on it can spoil comparisons with other colliders.
        Make<BoxCollider>(Vector3.Zero).SceneObject.LocalScale = new Vector3(1e38f);
        Make<BoxCollider>(new Vector3(0, 0, 5));
        var forward = new Ray(new Vector3(0, 0, 2), Vector3.UnitZ);
        // Whether the physics library refuses it depends on what else there is.
        Record.Exception(() => Physics.Ray(forward, out _));
        // The first query may throw, and its outcome is dropped; the second must work. From z = 2
        // to the small box's face at 4.5 is 2.5, although the ray starts inside the huge one.
        Assert.True(Physics.Ray(forward, out var hit));
        Assert.Equal(2.5f, hit.Distance, 3);
    }

    [Fact]
    public void Whoever_is_measured_between_moves_and_then_taken_away_troubles_no_query()
    {
        var item = Make<BoxCollider>(Vector3.Zero);
        var wall = Make<BoxCollider>(new Vector3(0, 0, 5));
        var forward = new Ray(new Vector3(0, 0, -5), Vector3.UnitZ);
        for (var i = 1; i < 4; i++)
        {
            item.Position = new Vector3(i, 0, 0);
            // Reading the bounds after each move brings the collider up to date several times with
            // no query in between; it is then disabled before the first query comes.
            Assert.Equal(i, item.Bounds.Center.X);
        }
        item.Enabled = false;
        Assert.True(Physics.Ray(forward, out var hit));
        Assert.Same(wall, hit.Collider);
        item.Enabled = true;
        item.Position = Vector3.Zero;
        Assert.True(Physics.Ray(forward, out hit));
        Assert.Same(item, hit.Collider);
    }

    [Fact]
    public void Every_kind_of_collider_answers_rays_and_nearest_points()
    {
        var capsule = Make<CapsuleCollider>(new Vector3(0, 0, 0));
        (capsule.Radius, capsule.Height, capsule.Axis) = (0.5f, 4, CapsuleAxis.X);
        var sphere = Make<SphereCollider>(new Vector3(10, 0, 0));
        sphere.Radius = 2;
        var box = Make<BoxCollider>(new Vector3(20, 0, 0));
        box.Size = new Vector3(2);
        var mesh = Make<MeshCollider>(new Vector3(30, 0, 0));
        mesh.Mesh = Floor(2, 0.5f);
        var scaled = Make<MeshCollider>(new Vector3(50, 0, 0));
        (scaled.Mesh, scaled.SceneObject.LocalScale) = (mesh.Mesh, new Vector3(3));
        var stretched = Make<MeshCollider>(new Vector3(60, 0, 0));
        (stretched.Mesh, stretched.SceneObject.LocalScale) = (mesh.Mesh, new Vector3(1, 4, 2));
        var heights = Make<HeightCollider>(new Vector3(39, 0, -1));
        heights.Heights = new float[,] { { 1, 1, 1 }, { 1, 1, 1 }, { 1, 1, 1 } };

        (float X, float Top, Collider Collider)[] cases = [(1.4f, 0.5f, capsule), (10, 2, sphere), (20, 1, box), (30, 0.5f, mesh), (40.3f, 1, heights), (54, 1.5f, scaled), (60, 2, stretched)];
        foreach (var (x, top, collider) in cases)
        {
            // From very far away, which asks for care with numbers.
            Assert.True(Physics.Ray(new Ray(new Vector3(x, 5000, 0), -Vector3.UnitY), out var hit), $"at {x}");
            Assert.Same(collider, hit.Collider);
            Assert.Equal(top, hit.Point.Y, 2);
            Assert.Equal(1, hit.Normal.Y, 2);
            // Seen from straight above, the nearest point is where the ray hit. Rounding both to
            // two decimals allows the exact comparison.
            Assert.Equal(new Vector3(x, top, 0), Round(collider.Nearest(new Vector3(x, 8, 0))));
            Assert.True(collider.Ray(new Ray(new Vector3(x, 9, 0), -Vector3.UnitY), out _));
            Assert.False(collider.Ray(new Ray(new Vector3(x, 9, 0), Vector3.UnitY), out _));
            // A reach of 5 from y = 9 ends at y = 4, above the highest top of 2.
            Assert.False(collider.Ray(new Ray(new Vector3(x, 9, 0), -Vector3.UnitY), out _, 5));
        }
        // A point inside the box is its own nearest point and is not moved to the surface.
        Assert.Equal(new Vector3(20.5f, 0, 0), box.Nearest(new Vector3(20.5f, 0, 0)));
        Assert.False(Physics.Ray(new Ray(new Vector3(1.4f, 50, 3), -Vector3.UnitY), out _));
        Assert.True(Physics.Ray(new Ray(new Vector3(-50, 0, 0), Vector3.UnitX), out var end));
        // The capsule's height of 4 includes its round ends, so it begins at x = -2.
        Assert.Equal(-2, end.Point.X, 3);
    }

    [Fact]
    public void Masks_volumes_and_buffers()
    {
        // Five spheres 3 apart, of which those at z = 3 and z = 9 are triggers. That leaves three
        // solid ones, to which the hidden one and the person are added.
        for (var i = 0; i < 5; i++)
            Make<SphereCollider>(new Vector3(0, 0, i * 3)).IsTrigger = i % 2 == 1;
        var hidden = Make<SphereCollider>(new Vector3(0, 0, 20));
        hidden.SceneObject.Layer = Layers.Unhittable;
        var person = Make<SphereCollider>(new Vector3(0, 0, 23));
        person.SceneObject.Layer = Layers.Find("Character");
        var ray = new Ray(new Vector3(0, 0, -5), Vector3.UnitZ);
        var hits = new RayHit[64];
        var colliders = new Collider[255];

        // Five spheres and the person make 6; the hidden one joins only under the mask -1, which
        // gives 7.
        Assert.Equal(6, Physics.RayAll(ray, hits, triggers: true));
        Assert.Equal(4, Physics.RayAll(ray, hits));
        Assert.Equal(1, Physics.RayAll(ray, hits, mask: Layers.Mask("Character")));
        Assert.Equal(7, Physics.RayAll(ray, hits, mask: -1, triggers: true));
        Assert.Equal(6, Physics.RayAll(ray, hits, mask: -5, triggers: true));
        // A buffer with room for two ends the count at 2, though four would be hit.
        Assert.Equal(2, Physics.RayAll(ray, hits.AsSpan(0, 2)));
        // The neighbours' centres are 3 away and their surfaces 2.5, so a radius of 2.6 just
        // reaches both. The one in the middle is a trigger and drops out in the next check.
        Assert.Equal(3, Physics.Overlap(new Vector3(0, 0, 3), 2.6f, colliders, triggers: true));
        Assert.Equal(2, Physics.Overlap(new Vector3(0, 0, 3), 2.6f, colliders));
        Assert.Equal(2, Physics.Overlap(new Vector3(0, 0, 20), 5, colliders, -1));
    }

    [Fact]
    public void A_sweep_finds_what_it_meets_and_what_it_touches_at_its_start()
    {
        var under = Make<BoxCollider>(new Vector3(0, 10, 0));
        var floor = Make<MeshCollider>(Vector3.Zero);
        floor.Mesh = Floor(20, 0);
        var beside = Make<BoxCollider>(new Vector3(1.2f, 5, 0));
        var hits = new RayHit[8];
        var count = Physics.Sweep(new Ray(new Vector3(0, 10.2f, 0), -Vector3.UnitY), 1, hits, 50);
        Assert.Equal(3, count);
        // Building a dictionary throws on a repeated key, so this also shows that no collider is
        // reported twice.
        var found = hits.Take(count).ToDictionary(x => x.Collider);
        Assert.Equal(0, found[under].Distance);
        Assert.Equal(9.2f, found[floor].Distance, 2);
        // The ball meets the box's upper edge, 0.7 to the side, when its centre is about 0.71
        // above it, which is after roughly 3.99. With the radius of 0.3 used below it passes by.
        Assert.InRange(found[beside].Distance, 3.7f, 4.7f);
        Assert.Equal(2, Physics.Sweep(new Ray(new Vector3(0, 10.2f, 0), -Vector3.UnitY), 0.3f, hits, 50));
    }

    [Fact]
    public void Queries_allocate_nothing_among_a_thousand_colliders()
    {
        for (var i = 0; i < 1000; i++)
            Make<BoxCollider>(new Vector3(i % 40 * 3, 0, i / 40 * 3));
        var mover = Make<CapsuleCollider>(Vector3.Zero);
        var hits = new RayHit[64];
        var colliders = new Collider[255];
        var found = 0;
        // Buffers, colliders and counter exist before the measured part, so an allocation counted
        // here comes from moving the capsule or from the queries.
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 200; i++)
            {
                // Moving a collider before the queries makes them deal with a changed scene on
                // each pass.
                mover.Position = new Vector3(i % 100, 3, i / 2);
                found += Physics.Ray(new Ray(new Vector3(i % 40 * 3, 9, 30), -Vector3.UnitY), out _) ? 1 : 0;
                found += Physics.RayAll(new Ray(new Vector3(-9, 0, 30), Vector3.UnitX), hits);
                found += Physics.Overlap(mover.Position, 4, colliders);
                found += Physics.Sweep(new Ray(new Vector3(i % 40 * 3, 9, 30), -Vector3.UnitY), 1, hits);
            }
        }));
        // Makes sure that the queries really found something: the row at z = 30 alone holds 40
        // boxes for RayAll, in each of 200 passes.
        Assert.True(found > 4000);
    }

    static T Make<T>(Vector3 at) where T : Component, new() => new SceneObject(typeof(T).Name) { Position = at }.Add<T>();

    static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 2), MathF.Round(v.Y, 2), MathF.Round(v.Z, 2));

    /// <summary>
    /// Size is half the width, so Floor(2, 0.5f) covers -2 to 2 in X and Z. The triangles are wound
    /// so that the cross product of their edges points up.
    /// </summary>
    internal static Mesh Floor(float size, float height) => new()
    {
        Positions = [new(-size, height, -size), new(-size, height, size), new(size, height, size), new(size, height, -size)],
        Triangles = [0, 1, 2, 0, 2, 3],
    };
}
