using System.Globalization;

namespace Zelk.Desktop;

/// <summary>What the program was started with. The game reads flags of its own from the same command line.</summary>
/// <param name="NewGame">Begins a game at once, with somebody who is nobody in particular.</param>
/// <param name="Phone">Takes this machine for a phone.</param>
/// <param name="Details">Prints what the game does step by step.</param>
/// <param name="FirstFiles">Gets the names of all files that were decoded, for <c>content/FirstFiles.txt</c>.</param>
sealed record Options(string Picture, double Seconds, bool NewGame, bool Phone, bool Details, string FirstFiles)
{
    public const string Usage = """
        ./play                     opens the game
        ./play --new-game          begins a game at once
        ./play --phone             shows the interface of phones, with the left button for a finger
        ./play --picture FILE      takes a picture after --seconds N, and ends
        ./play --details           prints what the game does step by step
        """;

    public static Options Parse(string[] args) => new(
        After(args, "--picture") ?? "",
        double.TryParse(After(args, "--seconds"), CultureInfo.InvariantCulture, out var seconds) ? seconds : 3,
        args.Contains("--new-game"),
        args.Contains("--phone"),
        args.Contains("--details"),
        After(args, "--first-files") ?? "");

    static string? After(string[] args, string flag)
    {
        var at = Array.IndexOf(args, flag);
        return at >= 0 && at + 1 < args.Length ? args[at + 1] : null;
    }
}
