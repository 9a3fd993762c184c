/*
 * Writes 500 texts into a temporary content folder, sets up the localization from it and times
 * repeated look-ups by key against a dictionary that holds the same answers.
 */
using Zelk.Engine;

namespace Zelk.Benchmarks;

/// <summary>Screens ask for the same texts in every frame.</summary>
sealed class LookUpText : Benchmark
{
    const int Count = 500;

    // Long enough for the compiler to have finished with both.
    const int Repeats = 1000;

    public override string Says => "finding a text by key again, to a dictionary look-up";

    public override double Limit => 2;

    public override double Run()
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-texts").FullName;
        // The app is declared inside the try, so it is disposed before the finally deletes the
        // folder it was given.
        try
        {
            var group = Directory.CreateDirectory(Path.Combine(folder, "Texts/en/strings")).FullName;
            // File name, entry and field make up the key: entry n7 with its field short is asked
            // for as item.n7.short and reads "Text 7".
            File.WriteAllText(Path.Combine(group, "item.json"), "{" + string.Join(",", Enumerable.Range(0, Count).Select(x => $"\"n{x}\":{{\"short\":\"Text {x}\"}}")) + "}");
            using var app = new App(new HeadlessHost(), folder);
            Localization.Setup("en", true);
            var keys = Enumerable.Range(0, Count).Select(x => $"item.n{x}.short").ToArray();
            // Filling the dictionary also asks for each key once, so the timed calls are repeated
            // look-ups.
            var plain = keys.ToDictionary(x => x, Localization.Localize);
            var length = 0;
            return Measure.Ratio(
                () =>
                {
                    for (var i = 0; i < Repeats; i++)
                        foreach (var key in keys)
                            length += Localization.Localize(key).Length;
                },
                () =>
                {
                    for (var i = 0; i < Repeats; i++)
                        foreach (var key in keys)
                            length -= plain[key].Length;
                });
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
