/*
 * Times 5,000 look-ups by name through the scene against the same look-ups in a dictionary, and
 * returns the first time divided by the second, so 3 means three times as slow.
 */
using Zelk.Engine;

namespace Zelk.Benchmarks;

sealed class FindByName : Benchmark
{
    const int Count = 5000;

    public override string Says => "finding an object by name among 5,000, to a dictionary look-up";

    public override double Limit => 3;

    public override double Run()
    {
        using var app = new App(new HeadlessHost(), AppContext.BaseDirectory);
        var parent = new SceneObject("Level");
        var names = Enumerable.Range(0, Count).Select(x => "Object " + x).ToArray();
        var plain = names.ToDictionary(x => x, x => new SceneObject(x, parent));
        // One side adds the Ids and the other takes them away, so each result is used and the sum
        // doesn't grow with the rounds.
        var found = 0;
        return Measure.Ratio(
            () =>
            {
                foreach (var name in names)
                    found += app.Scene.Find(name)!.Id;
            },
            () =>
            {
                foreach (var name in names)
                    found -= plain[name].Id;
            });
    }
}
