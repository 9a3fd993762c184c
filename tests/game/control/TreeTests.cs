/*
 * Plays a wolf's behaviour tree against a player who does nothing, in a stocked world. Wolf sets
 * up the fight with the player first in the queue; each round then ends the player's turn and runs
 * the world in small steps until that turn comes back. What the wolf did is judged from health and
 * distance alone.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Tests;

/// <summary>Trees by which some fight.</summary>
public sealed class TreeTests : IDisposable
{
    readonly StockWorld world = new();

    public void Dispose()
    {
        // xUnit makes and disposes an instance for each test, so an error logged in any of them
        // fails it here.
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void A_wolf_comes_near_bites_and_lets_others_have_their_turn()
    {
        var wolf = Wolf();
        var battle = Game.World.battle;
        var health = world.Player.Character.HP = world.Player.Character.Stats.HitPoints;
        for (var round = 0; round < 12 && world.Player.Character.HP == health; round++)
        {
            battle.NextTurn();
            // The wolf gets at most 1200 steps of 0.02, or 24 seconds of game time, for its turn.
            for (var i = 0; i < 1200 && !battle.IsOwnTurn(world.Player); i++)
                world.Run(0.02);
            Assert.True(battle.IsOwnTurn(world.Player), "the wolf never comes to an end");
        }
        Assert.True(world.Player.Character.HP < health);
        Assert.Equal(1, Distances.CellsTo(wolf.Position, world.Player.Position));
    }

    [Fact]
    public void A_wolf_that_is_hurt_runs_sooner_or_later()
    {
        var wolf = Wolf();
        var battle = Game.World.battle;
        var ran = false;
        // Each turn it decides anew whether it is afraid.
        for (var round = 0; round < 20 && !ran; round++)
        {
            // Both are set again each round: the wolf stays hurt, and its bites cannot add up over
            // twenty rounds.
            wolf.Character.HP = 1;
            world.Player.Character.HP = world.Player.Character.Stats.HitPoints;
            var before = Vector3.Distance(wolf.Position, world.Player.Position);
            battle.NextTurn();
            for (var i = 0; i < 1200 && !battle.IsOwnTurn(world.Player); i++)
                world.Run(0.02);
            ran = Vector3.Distance(wolf.Position, world.Player.Position) > before + 1;
        }
        Assert.True(ran);
    }

    /// <summary>One that has seen the player, whose turn it is.</summary>
    CharacterComponent Wolf()
    {
        var wolf = world.Enter("Wolf", "Wolf", new Vector3(15, 0, 5));
        wolf.Character.SetRelationship(0);
        Game.World.battle.ToBattle(world.Player, false);
        Game.World.battle.ToBattle(wolf, false);
        return wolf;
    }
}
