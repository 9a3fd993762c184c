using System.Diagnostics;
using System.Globalization;

namespace Zelk.Kills;

/// <summary>Kills the game again and again while it saves. The next one has to find the last whole save.</summary>
static class Killer
{
    /// <summary>Milliseconds, in which several saves are made.</summary>
    const int LongestLife = 400;

    const int Lanes = 3;

    public static bool Run(int count)
    {
        var faults = 0;
        Parallel.For(0, Lanes, new ParallelOptions { MaxDegreeOfParallelism = Lanes }, lane =>
        {
            var folder = Directory.CreateTempSubdirectory("vessaro-kills-");
            var saved = 0;
            // One more start than kills, to look at what the last one left.
            for (var life = lane; life < count + Lanes; life += Lanes)
            {
                var fault = Live(folder.FullName, ref saved);
                if (fault.Length == 0)
                    continue;
                Interlocked.Increment(ref faults);
                System.Console.WriteLine($"After kill {life}: {fault}");
            }
            System.Console.WriteLine($"Lane {lane + 1}: {saved} saves, and the folder holds {string.Join(", ", folder.EnumerateFileSystemInfos().Select(x => x.Name).Order())}.");
            folder.Delete(recursive: true);
        });
        System.Console.WriteLine($"{count} kills, {faults} faults.");
        return faults == 0;
    }

    /// <summary>Starts a game, lets it save for a moment and kills it. Tells what was wrong with what it found.</summary>
    static string Live(string folder, ref int saved)
    {
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(Killer).Assembly.Location, "play", folder]) { RedirectStandardOutput = true })!;
        var fault = "the game ended by itself";
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line.Split(' ') is not ["loaded", var number, _])
                continue;
            var found = int.Parse(number, CultureInfo.InvariantCulture);
            // It may be killed between a save and the word of it.
            fault = found == saved || found == saved + 1 ? "" : $"save {found} was loaded, but {saved} was the last";
            saved = found;
            Thread.Sleep(Random.Shared.Next(LongestLife));
            game.Kill();
            break;
        }
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.Split(' ') is ["saved", var number, _])
                saved = int.Parse(number, CultureInfo.InvariantCulture);
        game.WaitForExit();
        return fault;
    }
}
