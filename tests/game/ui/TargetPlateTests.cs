/*
 * Checks when a TargetableComponent gets its plate and loses it, with Barrel as the smallest
 * subclass that can tell whether _targetInfo is set. The plate changes only inside
 * InvalidateTargetInfo, which weighs the two numbers, the aiming of the player and the distance.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class TargetPlateTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Things_show_their_plate_while_the_player_aims_around_them()
    {
        var camera = new SceneObject("Camera").Add<CameraControl>();
        camera.m_CameraPivot = new SceneObject("Pivot");
        Game.World.cameraControl = camera;
        var thing = new SceneObject("Barrel") { Position = new Vector3(49, 0, 0) }.Add<Barrel>();
        thing.InvalidateTargetInfo(10, 0);
        Assert.False(thing.HasPlate);
        // The same thing showed no plate before the player began to aim by hand.
        Game.World.Player!.SwitchManualTarget();
        thing.InvalidateTargetInfo(10, 4);
        Assert.True(thing.HasPlate);
        // What can't be broken tells nothing new.
        thing.InvalidateTargetInfo(0, 0);
        Assert.True(thing.HasPlate);
        // Two equal numbers mean a whole thing, which needs no plate.
        thing.InvalidateTargetInfo(10, 10);
        Assert.False(thing.HasPlate);
        thing.InvalidateTargetInfo(10, 9);
        // Moving from 49 to 51 goes out of reach, but the plate stays until the next call.
        thing.SceneObject.Position = new Vector3(51, 0, 0);
        Assert.True(thing.HasPlate);
        thing.InvalidateTargetInfo(10, 9);
        Assert.False(thing.HasPlate);
    }

    sealed class Barrel : TargetableComponent
    {
        public bool HasPlate => _targetInfo != null;

        public override void OnExplosion(Vector3 center, int damage, int r2)
        {
        }

        public override bool ProxyDamage(int damageMax) => false;

        public override bool CanTargetable() => true;
    }
}
