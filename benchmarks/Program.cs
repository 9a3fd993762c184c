/*
 * Runs the benchmarks in order of name, or those whose name contains the first argument, and exits
 * with 1 if any value is above its limit.
 */
using System.Globalization;
using Zelk.Benchmarks;
using Zelk.Engine;

// HoldMemory reads its child's printed number with the invariant culture, so it must be written
// that way.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Log.On = false;
if (args is [HoldMemory.Alone])
{
    Console.WriteLine(HoldMemory.Play());
    return 0;
}
var failed = 0;
foreach (var type in typeof(Benchmark).Assembly.GetTypes().Where(x => x.IsSubclassOf(typeof(Benchmark)) && !x.IsAbstract).OrderBy(x => x.Name))
{
    if (args.Length > 0 && !type.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase))
        continue;
    var benchmark = (Benchmark)Activator.CreateInstance(type)!;
    var value = benchmark.Run();
    failed += value > benchmark.Limit ? 1 : 0;
    Console.WriteLine($"{(value > benchmark.Limit ? "SLOW" : "ok  ")} {value,8:0.###} of {benchmark.Limit,-6:0.###} {benchmark.Says}");
}
return failed == 0 ? 0 : 1;
