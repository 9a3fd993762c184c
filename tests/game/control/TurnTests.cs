using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>How people who are nobody's to lead spend their turns, and when they have had enough.</summary>
public sealed class TurnTests : IDisposable
{
    readonly StockWorld world = new();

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
}
