/*
 * Plays five idle animations on the player in turn, and checks that an order to walk breaks off
 * each of them at once.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Content.Tests;

public sealed class FidgetTests : WholeGame
{
    [Fact]
    public void Whoever_passes_the_time_walks_off_at_once()
    {
        Go("Street");
        Assert.True(app.RunUntil(() => World.WaitInput(false), 20));
        var step = new Vector3(-4, 0, 0);
        foreach (var fidget in (string[])["Idle_Random0", "Idle_Random1", "Ready_Random0", "Ready_Random1", "Idle_Narcomaniac"])
        {
            Player.Animation!.Play(fidget);
            app.RunFrames(20);
            // The sign flips before use, so the goals lie 4 units towards +x, then -x, and the
            // player paces over the same ground.
            var (start, goal) = (Player.Position, Player.Position + (step = -step));
            World.Player!.MoveTo(goal, 0, true);
            Assert.True(app.RunUntil(() => Vector3.Distance(Player.Position, start) > 0.2f, 0.5), $"{fidget} goes on");
            Assert.True(app.RunUntil(() => !Player.HasPath, 10));
            app.RunFrames(40);
        }
    }
}
