using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The house on the shore, an hour before they go to bed, and the car in its shed.</summary>
public sealed class ShoreHouseScene() : VisitScene(17, new Vector3(27, 0, 25), level: "ShoreHouse")
{
    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(30);
        Game.World.notebook.AddNote("car_yours");
        Game.World.PlayerCharacter!.Character.Inventory.Add((Item)App.Current.Assets.Load<ItemProto>("Entities/Consumable/Jerrycan")!.CreateEntity()!, false);
        Use("Shed_Car");
        var car = App.Current.Scene.Find("PlayerVehicle");
        Assert.Equal((true, false, 0f), (car != null, App.Current.Scene.Find("Shed_Car") != null, Game.World.Vehicle!.fuel));
        // It asks what is wanted of it: first the fuel that one carries, then the road.
        Use("PlayerVehicle");
        AnswerFirst();
        Assert.True(Game.World.Vehicle.fuel > 0);
        AnswerFirst();
        Assert.True(App.Current.RunUntil(() => Game.World.IsOnWorldMap && !Game.World.IsLevelLoading, 10));
        Assert.True(Game.World.IsDriveVehicle);
    }

    static void Use(string thing)
    {
        Game.World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        App.Current.Scene.Find(thing)!.Get<InteractiveComponent>()!.OnInfo();
        App.Current.RunFrames(30);
    }

    static void AnswerFirst()
    {
        App.Current.RunFrames(60);
        Game.World.HUD.TutorialOverlay.Hide();
        App.Current.RunFrames(5);
        Game.World.HUD.Dialog.Choose(0);
        App.Current.RunFrames(30);
    }
}
