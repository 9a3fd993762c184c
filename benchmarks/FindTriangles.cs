/*
 * Casts the same 20,000 rays at the same bumpy ground through two trees, ours and the physics
 * library's, and returns the ratio of their times. The ground is built once as points and corner
 * indices; our tree takes these whole, and theirs is filled with one Triangle proxy for each
 * triangle read back from ours. Both sides add up the distances they find, and the sums must agree
 * before the ratio is given out.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;
using Zelk.Engine;

namespace Zelk.Benchmarks;

/// <summary>The physics library's tree could hold triangles too, in five times the memory. Ours has to be as quick.</summary>
sealed class FindTriangles : Benchmark
{
    const int Side = 200;
    const int Rays = 20000;

    public override string Says => "finding where rays meet a ground of 80,000 triangles, to the physics library's tree";

    public override double Limit => 1.3;

    public override double Run()
    {
        // A fixed seed gives the same ground and rays in each run. Heights are drawn before rays,
        // so another draw in between changes the rays.
        var random = new Random(1);
        var places = new List<Vector3>();
        var corners = new List<int>();
        for (var i = 0; i < (Side + 1) * (Side + 1); i++)
        {
            places.Add(new Vector3(i % (Side + 1), random.NextSingle() * 2, i / (Side + 1)));
            // Points of the last column and row begin no square. Point 0 gives the triangles 0,
            // 201, 202 and 202, 1, 0, both facing up, which matters because the proxy culls back
            // faces.
            if (i % (Side + 1) < Side && i / (Side + 1) < Side)
                corners.AddRange([i, i + Side + 1, i + Side + 2, i + Side + 2, i + 1, i]);
        }
        var ours = new TriangleTree([.. places], [[.. corners]], Vector3.One);
        var theirs = new DynamicTree((_, _) => false);
        for (var i = 0; i < corners.Count / 3; i++)
            theirs.AddProxy(new Triangle(ours.Corners(i)), false);
        // Rays start at 20, above the highest ground at 2, and lean sideways by at most half their
        // drop on each axis. Without ToArray, each pass would draw new random rays and the two
        // sums would differ.
        var rays = Enumerable.Range(0, Rays).Select(_ => new Ray(
            new Vector3(Side * random.NextSingle(), 20, Side * random.NextSingle()),
            Vector3.Normalize(new Vector3(random.NextSingle() - 0.5f, -1, random.NextSingle() - 0.5f)))).ToArray();
        var (way, other) = (0f, 0f);
        var ratio = Measure.Ratio(
            () =>
            {
                way = 0;
                foreach (var ray in rays)
                    way += ours.Cast(ray, Side, out var distance, out _) ? distance : 0;
            },
            () =>
            {
                other = 0;
                foreach (var ray in rays)
                    other += theirs.RayCast(Of(ray.Origin), Of(ray.Direction), Side, null, null, out _, out _, out var distance) ? distance : 0;
            });
        // Sums of the last round may differ by a ten-thousandth. If no ray hit anything, 0 < 0 is
        // false and this throws too.
        return MathF.Abs(way - other) < way * 1e-4f ? ratio : throw new InvalidOperationException($"The rays went {way} and {other} metres.");
    }

    static JVector Of(Vector3 x) => new(x.X, x.Y, x.Z);

    sealed class Triangle : IDynamicTreeProxy, IRayCastable
    {
        readonly JTriangle shape;

        public Triangle((Vector3 A, Vector3 B, Vector3 C) at)
        {
            shape = new JTriangle(Of(at.A), Of(at.B), Of(at.C));
            WorldBoundingBox = JBoundingBox.CreateFromPoints([shape.V0, shape.V1, shape.V2]);
        }

        public int SetIndex { get; set; } = -1;

        public int NodePtr { get; set; }

        public JVector Velocity => default;

        public JBoundingBox WorldBoundingBox { get; }

        public bool RayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda) =>
            shape.RayIntersect(origin, direction, JTriangle.CullMode.BackFacing, out normal, out lambda);
    }
}
