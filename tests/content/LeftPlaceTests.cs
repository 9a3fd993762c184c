using System.Runtime.CompilerServices;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>What belongs to one place only takes much room, and nobody needs it elsewhere.</summary>
public sealed class LeftPlaceTests : WholeGame
{
    const int Slot = 7;

    [Fact]
    public void Whoever_loads_a_game_gives_back_the_place_they_were_in()
    {
        FirstLevel.Enter(false);
        Arrive("TrainingCamp");
        Assert.True(SaveGameLogic.SaveGame(World, Slot, false));
        Go("Street");
        var ground = GroundOf("Street");
        Assert.True(LoadGameLogic.LoadGame(World, Slot));
        Arrive("TrainingCamp");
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
