/*
 * Lets the monkey play for the minutes and with the seed given, 10 and 1 by default, and prints
 * faults as they are found and a summary. The exit code is 2 for bad arguments, 1 for faults and 0
 * for none.
 */
using System.Diagnostics;
using System.Globalization;
using Zelk.RandomPlay;

if (args.Length > 2 || !TryRead(args.ElementAtOrDefault(0) ?? "10", out var minutes) || !TryRead(args.ElementAtOrDefault(1) ?? "1", out var seed) || minutes <= 0)
{
    Console.Error.WriteLine("Usage: monkey [MINUTES] [SEED], for instance: monkey 60 7");
    return 2;
}

// What the game logs on the way stands in the report, if it is a fault.
Console.SetError(TextWriter.Null);
var begun = Stopwatch.StartNew();
using var monkey = new Monkey((int)seed);
monkey.FaultFound += Console.WriteLine;
monkey.Play(minutes);
// The speed is time played over time taken: 60 minutes in 120 seconds make 30.
Console.WriteLine($"Seed {seed}: {monkey.Faults.Count} faults in {minutes:0.#} minutes of play, {minutes * 60 / begun.Elapsed.TotalSeconds:0.#} times as fast as a player. {monkey.Story}");
return monkey.Faults.Count == 0 ? 0 : 1;

static bool TryRead(string text, out double number) => double.TryParse(text, CultureInfo.InvariantCulture, out number);
