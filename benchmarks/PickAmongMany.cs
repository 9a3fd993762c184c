/*
 * Moves one collider at a time among 5,000 and casts a ray down on it, against testing 100
 * colliders directly for each ray. Both sides cast 5,000 rays a round, so a ratio below 1 means
 * that a move and a search together cost less than those 100 tests.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Benchmarks;

/// <summary>The tree of colliders earns its keep: a ray looks at a few of them, also while they move.</summary>
sealed class PickAmongMany : Benchmark
{
    const int Count = 5000;

    public override string Says => "moving one of 5,000 colliders and finding it by a ray, to testing 100 one by one";

    public override double Limit => 1;

    public override double Run()
    {
        using var app = new App(new HeadlessHost(), AppContext.BaseDirectory);
        var town = new SceneObject("Town");
        var all = Enumerable.Range(0, Count).Select(x => new SceneObject("Crate", town) { LocalPosition = new Vector3(x % 70 * 3, 0, x / 70 * 3) }.Add<BoxCollider>()).ToArray();
        return Measure.Ratio(
            () =>
            {
                for (var i = 0; i < 5000; i++)
                {
                    // 7 and 5,000 share no factor, so a round picks each collider once, in jumps:
                    // 0, 7, 14 and, at i = 715, 5.
                    var target = all[i * 7 % Count];
                    target.SceneObject.LocalPosition += new Vector3(0, i % 2 == 0 ? 0.5f : -0.5f, 0);
                    if (!Physics.Ray(Above(target), out _))
                        throw new InvalidOperationException("The ray missed.");
                }
            },
            () =>
            {
                for (var i = 0; i < 5000; i++)
                    for (var j = 0; j < 100; j++)
                        all[(i + j) % Count].Ray(Above(all[i]), out _);
            });
    }

    /// <summary>
    /// Starts from where the target is now, so a moved collider still lies under its ray.
    /// </summary>
    static Ray Above(Collider target) => new(target.Position + new Vector3(0, 9, 0), -Vector3.UnitY);
}
