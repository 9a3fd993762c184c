/*
 * Fights COUNT battles in a row with seeds from SEED upwards, prints those that had faults, and
 * sums up at the end. The exit code is 0 if all went well, 1 if any battle was faulty, and 2 for
 * wrong arguments.
 */
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Zelk.Battles;

// Without arguments it fights 100 battles from seed 1. A count of zero or less is refused.
if (args.Length > 2 || !TryRead(args.ElementAtOrDefault(0) ?? "100", out var count) || !TryRead(args.ElementAtOrDefault(1) ?? "1", out var seed) || count <= 0)
{
    Console.Error.WriteLine("Usage: battles [COUNT] [SEED], for instance: battles 3000 7");
    return 2;
}

// What the game logs stands in the report, if it is a fault.
Console.SetError(TextWriter.Null);
var begun = Stopwatch.StartNew();
var (faulty, throws, seconds) = (0, 0, 0.0);
using var outcomes = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
for (var i = 0; i < count; i++)
{
    using var fight = new Fight(seed + i, mostOfSide: 12);
    fight.Run();
    seconds += fight.Seconds;
    throws += fight.Throws;
    // Added in order of the seeds, so the number at the end changes with any single outcome.
    outcomes.AppendData(Encoding.UTF8.GetBytes(fight.Outcome));
    if (fight.Faults.Count == 0)
        continue;
    faulty++;
    Console.WriteLine($"Seed {seed + i}: {fight}\n    {string.Join("\n    ", fight.Faults)}");
}

// The time also covers setting up each fight, not just playing it.
Console.WriteLine($"{faulty} of {count} battles went wrong, with {throws} grenades and bottles thrown, fought {seconds / begun.Elapsed.TotalSeconds:0.#} times as fast as in play.");
// The same number for the same battles, to the last hit point.
Console.WriteLine($"All outcomes together: {BitConverter.ToUInt32(outcomes.GetHashAndReset())}");
return faulty == 0 ? 0 : 1;

static bool TryRead(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
