/*
 * Plays and saves in the folder that follows "play", or else hands a positive count, 30 by
 * default, to Killer and turns its answer into the exit code.
 */
using System.Globalization;
using Zelk.Kills;

if (args is ["play", var folder])
{
    SavingPlayer.Play(folder);
    return 0;
}
if (args.Length > 1 || !int.TryParse(args.ElementAtOrDefault(0) ?? "30", NumberStyles.None, CultureInfo.InvariantCulture, out var count) || count == 0)
{
    Console.Error.WriteLine("Usage: kills [COUNT], for instance: kills 300");
    return 2;
}
return Killer.Run(count) ? 0 : 1;
