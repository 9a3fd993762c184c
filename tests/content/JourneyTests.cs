/*
 * Travels over the world map on foot and by car, and checks arrival, empty tanks, the boot of the
 * car and a fight that was run from. The constructor puts the party at a fixed spot of the map and
 * into Camp; Leave then takes it out onto the map, where Journey sends it to a place by name.
 * Arrives serves as the condition of the waits and holds off encounters while it is asked.
 */
using System.Numerics;
using Xunit;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>From one place to another over the map of the world, with all that may happen on the way.</summary>
public sealed class JourneyTests : WholeGame
{
    public JourneyTests()
    {
        World.SetWorldPos(21, 38);
        Go("Camp", "EnterPoint");
    }

    WorldMapView Journey => app.Scene.FindFirst<WorldMapView>()!;

    [Fact]
    public void The_party_leaves_the_camp_and_gets_to_every_place()
    {
        Leave();
        var start = World.worldTime.Time;
        foreach (var place in (string[])["Street", "LastWater", "Dam", "Landing", "Camp"])
        {
            Journey.OnMapClick(place);
            Assert.True(app.RunUntil(Arrives, 120), $"nobody arrives at {place}");
            Assert.True(app.Scene.Find("Enter") != null, $"{place} cannot be entered from {Player.Position}");
            // Whoever finds the goal taken stops somewhere around it, such as in a pool.
            Assert.InRange(Vector3.Distance(Player.Position, app.Scene.Find("Zone_" + place)!.Position), 0, 1.7);
        }
        Assert.InRange((World.worldTime.Time - start) / WorldTime.HourInMs, 4, 24);
    }

    [Fact]
    public void Who_runs_out_of_fuel_walks_on()
    {
        Leave();
        World.AddVehicle("Pobeda");
        World.VehicleAddFuel(0.2f);
        World.Vehicle!.drive = true;
        Journey.OnMapClick("Street");
        // Both must hold: the party has left the dry car and has stopped walking. The car then
        // stands on the map, and a second click sends the party on by foot.
        Assert.True(app.RunUntil(() => !World.IsDriveVehicle && Arrives(), 20), "the party sits in a dry car");
        Assert.NotNull(app.Scene.Find("PlayerVehicle"));
        Journey.OnMapClick("Street");
        Assert.True(app.RunUntil(Arrives, 60) && app.Scene.Find("Enter") != null, $"stuck at {Player.Position}");
    }

    [Fact]
    public void The_car_has_a_boot_and_goes_on_with_a_can_of_fuel()
    {
        Leave();
        World.AddVehicle("Pobeda");
        World.VehicleAddFuel(0.2f);
        World.Vehicle!.Inventory.Add(Make("Item/Rope"), false);
        World.Vehicle.drive = true;
        Journey.OnMapClick("Street");
        Assert.True(app.RunUntil(() => !World.IsDriveVehicle && Arrives(), 20));

        UseCar();
        Say("shore.car", "boot");
        Assert.True(app.RunUntil(() => Hud.Barter.IsShown, 5), "the boot stays shut");
        Hud.TutorialOverlay.Hide();
        Hud.Barter.TakeAll();
        Hud.Barter.Close();
        // The rope has moved from the boot to the player, and the boot is empty.
        Assert.Equal((1, 0), (Count("Rope"), World.Vehicle.Inventory.GetItems().Count));

        Give("Consumable/Jerrycan");
        UseCar();
        Say("shore.car", "pour", "drive");
        // Driving off also takes the parked car from the scene.
        Assert.True(app.RunUntil(() => World.IsDriveVehicle && app.Scene.Find("PlayerVehicle") == null, 5), "nobody drives off");
        Assert.Equal((0, 20f), (Count("Jerrycan"), World.Vehicle.fuel));
    }

    void UseCar()
    {
        app.RunFrames(30);
        // OnInfo follows the default action, so it has to be Use before the car is addressed.
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        app.Scene.Find("PlayerVehicle")!.Get<InteractiveComponent>()!.OnInfo();
        Assert.True(app.RunUntil(() => Dialog.InDialog, 5), "the car offers nothing");
    }

    [Fact]
    public void Who_runs_from_a_fight_finds_the_others_bandaged()
    {
        // Looked up at every call, so that after the way to Landing and back it is the character
        // now in the scene.
        Character Stray() => app.Scene.Find("Stray_1")!.Get<CharacterComponent>()!.Character;
        // Keeps the health after the loss: from 40 it would be 28, and 34 is expected later, half
        // of the 12 lost.
        var hurt = Stray().HP -= 12;
        World.battle.ToBattle(Player, false);
        World.battle.ToBattle(app.Scene.Find("Stray_1")!.Get<CharacterComponent>()!, false);
        Go("Landing", "EnterPoint");
        Go("Camp", "EnterPoint");
        Assert.Equal(hurt + 6, Stray().HP);
    }

    void Leave()
    {
        // Standing on the way out is enough to leave; no path has to be walked.
        Player.Teleport(app.Scene.Find("ToStreet")!.Position, true, false);
        Assert.True(app.RunUntil(() => World.IsOnWorldMap && !World.IsLevelLoading, 5), "the road leads nowhere");
        app.RunFrames(5);
    }

    /// <summary>Nobody is met on the way.</summary>
    static bool Arrives()
    {
        // A side effect of asking: each call puts off the next encounter.
        WorldMapView.ResetEncounterTime();
        return !Player.HasPath;
    }
}
