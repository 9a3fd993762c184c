using Zelk.Engine;

namespace Zelk.RandomPlay;

/// <summary>Counts all there is while the player moves things about: they may change hands, but none may appear or be lost.</summary>
sealed class Goods(Monkey monkey)
{
    const int FramesBetweenLooks = 60;

    readonly HashSet<Item> seen = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<string, EntityProto> kinds = [];

    /// <summary>What lay around the open bag. The world hides what was taken a little later.</summary>
    readonly HashSet<Item> around = new(ReferenceEqualityComparer.Instance);

    readonly List<Item?> worn = [];

    readonly HashSet<Character> people = new(ReferenceEqualityComparer.Instance);

    Dictionary<string, int> now = [];
    Dictionary<string, int> before = [];
    CraftLogic? workbench;
    bool known;
    bool crafted;

    static Game World => Game.World;

    static bool IsSorting => World.HUD.Inventory.IsShown || World.HUD.Barter.IsShown;

    static bool IsInPlay => World != null && !World.IsLevelLoading && World.PlayerCharacter != null && !World.IsMainMenuMode;

    public void Forget()
    {
        known = false;
        people.Clear();
    }

    /// <summary>After the hands have done something, and before the world goes on.</summary>
    public void LookAtHands()
    {
        if (known && IsInPlay)
            Compare();
    }

    /// <summary>After each frame.</summary>
    public void Look()
    {
        if (!IsInPlay)
        {
            Forget();
            return;
        }
        Watch(World.HUD.Inventory.CraftLogic);
        if (IsSorting)
            Count();
        // A key closed the screen.
        else if (known)
            Compare();
        else if (Time.Frame % FramesBetweenLooks == 0)
            Count();
        known = IsSorting;
    }

    void Watch(CraftLogic crafting)
    {
        if (workbench == crafting)
            return;
        workbench = crafting;
        crafting.OnCraftDone += (_, _) => crafted = true;
    }

    void Compare()
    {
        Count();
        var changes = new Dictionary<string, int>();
        foreach (var name in now.Keys.Union(before.Keys))
            if (now.GetValueOrDefault(name) - before.GetValueOrDefault(name) is not 0 and var change)
                changes[name] = change;
        if (!crafted)
            foreach (var (name, change) in changes)
                if (!IsUsed(name, change) && !IsRemains(name, change, changes))
                    monkey.Report($"{name} {change:+0;-0}: nothing made or used it up ({WayOut.Describe()})", $"goods {name}");
        crafted = false;
    }

    /// <summary>Somebody else may fire meanwhile.</summary>
    bool IsUsed(string name, int change) => (kinds[name] is ConsumableProto or ExplosiveProto && change == -1) || (kinds[name] is AmmoProto && change < 0 && World.battle.InBattle);

    bool IsRemains(string name, int change, Dictionary<string, int> changes) =>
        change == 1 && changes.Any(x => x.Value == -1 && kinds[x.Key] is ConsumableProto proto && proto.waste.Get().Exists(out var waste) && waste == kinds[name]);

    void Count()
    {
        (now, before) = (before, now);
        seen.Clear();
        now.Clear();
        worn.Clear();
        if (!World.HUD.Inventory.IsShown)
            around.Clear();
        foreach (var thing in App.Current.Scene.FindAll<EntityComponent>(inactiveToo: true))
            Look(thing);
        var (bag, trade) = (World.HUD.Inventory, World.HUD.Barter);
        if (trade.IsShown)
        {
            // What the dead carried lies apart from them until the screen closes.
            BackpackHUD[] places = [trade.LeftTradeBackpack, trade.RightTradeBackpack, trade.LeftBackpack, trade.RightBackpack];
            Look(places.SelectMany(x => x.GetAllSlots()).Select(x => x.Item).Where(x => x is not null && !seen.Contains(x)), "the trade's bags and tables");
        }
        // Taken off the dead, it is still on them until the screen closes.
        Look(worn.Where(x => x is not null && !seen.Contains(x)), "what the dead wear");
        if (bag.IsShown)
        {
            Look(Cells(bag.Ingredient1, bag.Ingredient2, bag.Ingredient3, bag.Ingredient4, bag.CraftItem), "the workbench");
            // What is put on or laid down is only here until the bag closes; the rest is counted already.
            Item?[] laid = [.. Cells(bag.MainItem, bag.SecondItem, bag.CapItem, bag.ArmorItem, bag.MaskItem, bag.RucksackItem), .. bag.Ground.GetAllSlots().Select(x => x.Item)];
            Look(laid.Where(x => x is not null && !seen.Contains(x)), "the bag's cells");
            around.UnionWith(bag.Ground.GetAllSlots().Select(x => x.Item).OfType<Item>());
        }
    }

    static IEnumerable<Item?> Cells(params InventoryDropZone[] places) => places.Select(x => x.Cell!.Item);

    void Look(EntityComponent thing)
    {
        if (thing.SceneObject.IsLeaving)
            return;
        switch (thing.Entity)
        {
            case Character character:
                var hadBefore = people.Add(character) && known ? new Dictionary<string, int>(now) : null;
                Look(character.Inventory.GetItems(), thing.Name);
                if (character.InDead)
                    worn.AddRange(character.UpdateItems());
                else
                    Look(character.UpdateItems(), thing.Name);
                if (hadBefore is not null)
                    Welcome(hadBefore);
                break;
            case Chest chest:
                Look(chest.Inventory.GetItems(), thing.Name);
                break;
            case Item item when item.EntityComponent == thing && !around.Contains(item):
                Look([item], "the ground");
                break;
        }
    }

    /// <summary>Who hatches or walks in while a bag is open brings things along.</summary>
    void Welcome(Dictionary<string, int> without)
    {
        foreach (var (name, count) in now)
            before[name] = before.GetValueOrDefault(name) + count - without.GetValueOrDefault(name);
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
            Add(item.Prototype, item.Count);
            if (item is Weapon { Ammo: { } loaded })
                Add(loaded.Prototype, loaded.Count);
        }
    }

    void Add(EntityProto? proto, int count)
    {
        if (proto == null)
            return;
        // Several kinds have one of the same name.
        var name = $"{proto.GetType().Name} {proto.Name}";
        kinds[name] = proto;
        now[name] = now.GetValueOrDefault(name) + count;
    }
}
