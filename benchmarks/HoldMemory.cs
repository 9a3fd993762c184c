using System.Diagnostics;
using System.Globalization;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Benchmarks;

/// <summary>
/// What the game itself holds after an hour of play, in a process of its own and without a window: a driver that draws by
/// the processor would keep its pictures in the same memory. What the interface paints comes on top, as much as it may keep.
/// </summary>
sealed class HoldMemory : Benchmark
{
    public const string Alone = "play-for-memory";

    const int Visits = 30;

    static readonly string[] Places = ["Camp", "Street", "Landing", "Way_Den", "ShoreHouse", "Beginning", "Dam", "LastWater", "Way_Halt", "Way_Wreck"];

    public override string Says => $"MB that the game holds after {Visits} changes of level, without what the driver does";

    public override double Limit => 500;

    public override double Run()
    {
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(HoldMemory).Assembly.Location, Alone]) { RedirectStandardOutput = true })!;
        var megabytes = double.Parse(game.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
        return megabytes + (UiSystem.PictureRoom / 1e6);
    }

    public static double Play()
    {
        DataTypes.Add(typeof(Game).Assembly);
        // As in a window: pictures are most of what could be held.
        Texture.ReadsAhead = true;
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        app.RunFrames(200);
        for (var i = 0; i < Visits; i++)
        {
            Game.World.NextLevel(Places[i % Places.Length], "", true, true);
            app.RunFrames(60);
            for (var frame = 0; frame < 900 && (Game.World.IsLevelLoading || Game.World.HUD.HasWaitState); frame++)
                app.RunFrames(1);
            if (Game.World.LevelName != Places[i % Places.Length])
                throw new InvalidOperationException($"Nobody gets to {Places[i % Places.Length]}.");
            app.RunFrames(200);
        }
        return Environment.WorkingSet / 1e6;
    }
}
