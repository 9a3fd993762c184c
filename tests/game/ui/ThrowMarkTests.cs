/*
 * Checks that the circle of a blast moves to a new target in steps, one for each call of Follow.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class ThrowMarkTests : IDisposable
{
    readonly StockWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_circle_of_a_blast_glides_on_to_whom_the_player_has_picked()
    {
        var circle = App.Current.Scene.FindFirst<PlayerHUD>()!.SceneObject.Root.FindDeep("DamageRadius");
        Assert.NotNull(circle);
        var (near, far) = (new Vector3(2, 0, 2), new Vector3(6, 0, 2));
        var hud = Game.World.HUD;
        hud.SetDamageRadius(2);
        hud.ShowDamageAreaAndTrajectory(near);
        hud.SetPosDamageRadius(far, Vector3.UnitY);
        hud.ThrowMarks.Follow();
        // After one step it must be between 2 and 6: it has left, but hasn't jumped.
        Assert.InRange(circle.Position.X, 2.01f, 5.99f);
        for (var i = 0; i < 1000; i++)
            hud.ThrowMarks.Follow();
        // The glide has to end exactly on the target, not just close to it.
        Assert.Equal(far, circle.Position);
    }
}
