/*
 * Checks who reacts when the player steals, drops a lit bomb or attacks, and how that changes
 * relations. A guard of the wardens stands 6 units from the player in the same row, with nothing
 * between them unless a test closes a cell. Stand places a character and lets two frames pass, so
 * both are in position before a test acts.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class WitnessTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterComponent guard;
    readonly Pathfinder grid;

    public WitnessTests()
    {
        grid = TestWorld.Level(16, walkable: true);
        guard = TestWorld.Character("Guard");
        guard.Character.creatureProto = new CreatureProto();
        guard.Character.fraction = "wardens";
        Stand(guard, 11, 5);
        Stand(world.Player, 5, 5);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// TrySteal answers true when nobody minds. Only the first case is a seen theft: the others
    /// have more sneaking, a wall at cell (4,2) between the two, or owners the guard does not
    /// belong to. Being seen lowers the relation from 100 to 75 and shows a WhoopText.
    /// </summary>
    [Theory]
    [InlineData("wardens", 30, false, false)]
    [InlineData("wardens", 70, false, true)]
    [InlineData("wardens", 30, true, true)]
    [InlineData("strays", 30, false, true)]
    [InlineData("", 30, false, true)]
    public void Only_owners_who_see_it_mind_a_theft(string owners, int sneak, bool wall, bool unseen)
    {
        world.Player.Character.GetProtoStats()!.AddSkilBonus(CharacterStats.Skill.Sneak, sneak - 30);
        if (wall)
            grid.FindNodeByCell(4, 2)!.walkable = false;
        Assert.Equal(unseen, world.Player.TrySteal(owners));
        Assert.Equal(unseen ? 100 : 75, guard.Character.GetRelationshipToPlayer);
        Assert.Equal(unseen, App.Current.Scene.FindFirst<WhoopText>() == null);
    }

    [Fact]
    public void Who_is_caught_too_often_makes_enemies()
    {
        for (var i = 0; i < 4; i++)
            Assert.False(world.Player.TrySteal("wardens"));
        // Four seen thefts at 25 each bring 100 down to 0. From then on TrySteal answers true,
        // although the guard still stands there.
        Assert.Equal(0, Game.World.relationship.Get("player", "wardens"));
        Assert.True(world.Player.TrySteal("wardens"));
    }

    /// <summary>
    /// The last column is always the relation of player and settlers, so a guard of the player's
    /// own fraction leaves it at 100. A timer of -1 means no burning fuse. When the relation falls
    /// to 0, the guard's dialog ends too.
    /// </summary>
    [Theory]
    [InlineData(5, "settlers", 0, 0)]
    [InlineData(5, "player", 100, 100)]
    [InlineData(-1, "settlers", 100, 100)]
    public void A_burning_fuse_makes_enemies_of_who_sees_it(int seconds, string fraction, int relation, int factions)
    {
        world.Proto("Explosive", "Bomb", "ExplosiveProto", "\"hasModel\": false");
        var bomb = world.Make<Explosive>("Explosive", "Bomb");
        bomb.SetTimer(seconds);
        guard.Character.fraction = fraction;
        Game.World.relationship.Set("player", "settlers", 100);
        guard.InDialog = true;
        world.Player.OnDrop(bomb);
        Assert.Equal((relation, factions), (guard.Character.GetRelationshipToPlayer, Game.World.relationship.Get("player", "settlers")));
        Assert.Equal(relation > 0, guard.InDialog);
    }

    [Fact]
    public void An_attacked_character_calls_its_friends()
    {
        var friend = TestWorld.Character("Friend");
        friend.Character.fraction = "wardens";
        Stand(friend, 21, 5);
        // Only the guard is attacked; the friend, 10 units farther on, joins the battle because it
        // shares the guard's fraction.
        guard.HotPursuit(world.Player);
        // Its own turn has begun, and counts as one.
        Assert.Equal((3, 4, true), (guard.Character.HotPursuit, friend.Character.HotPursuit, Game.World.battle.InBattleQueue(friend)));
    }

    void Stand(CharacterComponent who, float x, float z)
    {
        who.SceneObject.Layer = Layers.Find("Character");
        who.SceneObject.Add<CapsuleCollider>();
        who.Position = new Vector3(x, 0, z);
        who.Cell();
        world.Test.App.RunFrames(2);
    }
}
