namespace Zelk;

/// <summary>Where scripts find goods, and put them.</summary>
static class Inventories
{
    /// <summary>Of a thing, a chest or somebody.</summary>
    public static Inventory? Of(SceneObject? target)
    {
        var shown = target == null ? null : target.Get<EntityComponent>();
        return (shown == null ? null : shown.Entity) switch
        {
            Interactive thing => thing.Inventory,
            Chest chest => chest.Inventory,
            Character who => who.Inventory,
            _ => null,
        };
    }

    /// <summary>None of an amount that is nothing.</summary>
    public static Item? Money(int count)
    {
        var proto = Game.World.m_MoneyProto;
        if (proto == null || count <= 0 || proto.CreateEntity() is not Item money)
            return null;
        money.Count = count;
        return money;
    }

    public static void AddMoney(Inventory? inventory, int count)
    {
        if (inventory is not null && Money(count) is { } money)
            inventory.Add(money, false);
    }
}
