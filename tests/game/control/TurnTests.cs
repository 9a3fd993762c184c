using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>How people who are nobody's to lead spend their turns, and when they have had enough.</summary>
public sealed class TurnTests : IDisposable
{
    readonly StockWorld world = new();

    static Battle Battle => Game.World.battle;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void Points_saved_for_want_of_a_loaded_weapon_stay_saved()
    {
        var stray = world.Enter("Man", "Stray", new Vector3(17, 0, 5), "Revolver");
        var weapon = (Weapon)stray.Character.MainItem[0]!;
        weapon.Ammo.Count = 0;
        stray.Character.Inventory.Add(new Ammo { Prototype = weapon.Prototype!.Ammo.Get(), Count = 6 }, false);
        stray.Character.SetRelationship(0);
        stray.Character.AP = 1;
        stray.Controller!.OnTurnUpdate();
        Assert.Equal((0, 1), (stray.Character.AP, stray.Character.SaveAP));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sentry_stays_in_the_battle_as_long_as_its_next_turn_can_bring_a_shot(bool stays)
    {
        var sentry = world.Enter("Man", "Sentry", new Vector3(13, 0, 5), "HuntingRifle");
        var weapon = (Weapon)sentry.Character.MainItem[0]!;
        weapon.Ammo = new Ammo { Prototype = weapon.Prototype!.Ammo.Get(), Count = 5 };
        sentry.Character.SetRelationship(0);
        Battle.ToBattle(world.Player, false);
        Battle.ToBattle(sentry, false);
        Battle.NextTurn();
        sentry.Character.battleTargets.Add(world.Player.Name);
        for (var y = 0; y < 20; y++)
            Pathfinder.Instance!.FindNodeByCell(4, y)!.walkable = stays;
        sentry.Character.AP = 1;
        while (sentry.Character.AP > 0)
            sentry.Controller!.OnTurnUpdate();
        Assert.Equal((5, stays), (weapon.Ammo.Count, Battle.InBattleQueue(sentry)));
    }
}
