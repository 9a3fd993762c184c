using Zelk.Engine;

namespace Zelk.RandomPlay;

/// <summary>Counts all things there are.</summary>
sealed class Goods(Monkey monkey)
{
    readonly HashSet<Item> seen = new(ReferenceEqualityComparer.Instance);

    static Game World => Game.World;

    public void Forget() => seen.Clear();

    public void Look()
    {
        if (World == null || World.IsLevelLoading || World.PlayerCharacter == null)
            return;
        seen.Clear();
        foreach (var thing in App.Current.Scene.FindAll<EntityComponent>(inactiveToo: true))
            Look(thing);
        if (World.HUD.Barter.IsShown)
        {
            Look(World.HUD.Barter.LeftTradeBackpack.GetAllSlots().Select(x => x.Item), "the left table");
            Look(World.HUD.Barter.RightTradeBackpack.GetAllSlots().Select(x => x.Item), "the right table");
        }
    }

    void Look(EntityComponent thing)
    {
        if (thing.SceneObject.IsLeaving)
            return;
        switch (thing.Entity)
        {
            case Character character:
                Look(character.Inventory.GetItems(), thing.Name);
                Look(character.UpdateItems(), thing.Name);
                break;
            case Chest chest:
                Look(chest.Inventory.GetItems(), thing.Name);
                break;
            case Item item when item.EntityComponent == thing:
                Look([item], "the ground");
                break;
        }
    }

    void Look(IEnumerable<Item?> items, string where)
    {
        foreach (var item in items)
        {
            if (item is null)
                continue;
            if (!seen.Add(item))
                monkey.Report($"{item.Prototype?.Name} is in two places, one of them {where}", "twice");
            if (item.Count <= 0)
                monkey.Report($"{item.Count} of {item.Prototype?.Name} in {where}", "none");
        }
    }
}
