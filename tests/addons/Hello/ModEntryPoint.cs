using Zelk;
using Zelk.Engine;

namespace Hello;

/// <summary>Made once when the game starts. Whoever comes to a level is greeted, and finds a bandage in the bag.</summary>
public sealed class ModEntryPoint : Component
{
    protected override void OnEnable() => GlobalEvents.AddListener<LevelLoaded>(Greet);

    protected override void OnDisable() => GlobalEvents.RemoveListener<LevelLoaded>(Greet);

    static void Greet(LevelLoaded level)
    {
        if (Game.World.PlayerCharacter is not { } player)
            return;
        Game.World.Log("Somebody has left you a bandage.", true);
        player.Character.Inventory.Add(Zelk.Console.CreateItem("Entities/Consumable/Bandage")!, false);
    }
}
