using System.Runtime.CompilerServices;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>What belongs to one place only takes much room, and only those who turn back need it.</summary>
public sealed class LeftPlaceTests : WholeGame
{
    const int Slot = 7;

    [Fact]
    public void The_place_that_somebody_left_is_kept_until_they_go_farther()
    {
        FirstLevel.Enter(false);
        Arrive("TrainingCamp");
        Assert.True(SaveGameLogic.SaveGame(World, Slot, false));
        Go("Street");
        var ground = GroundOf("Street");
        World.cameraControl!.Rotation = 120;
        Assert.True(LoadGameLogic.LoadGame(World, Slot));
        Arrive("TrainingCamp");
        Assert.True(ground.IsAlive, "the way back is long");
        Assert.Equal(0, World.cameraControl.Rotation);
        Go("Landing");
        Assert.False(ground.IsAlive);
    }

    /// <summary>By itself, so that the test holds nothing.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference GroundOf(string level)
    {
        var ground = app.Assets.Load<Texture>($"Levels/{level}/ground");
        Assert.NotNull(ground);
        return new WeakReference(ground);
    }
}
