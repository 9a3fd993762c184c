namespace Zelk;

/// <summary>What a character, a chest or a vehicle carries, in the order in which screens show it.</summary>
public sealed partial class Inventory(Entity? owner)
{
    readonly Entity? _owner = owner;
    List<Item> _items = [];
    int _totalWeight;
    bool _invalidateWeight = true;

    public event Action<Item>? OnItemAdded;

    public event Action<Item>? OnItemRemoved;

    /// <summary>The name of the object that is being looted, for those who hear of it.</summary>
    public string OwnerName { get; set; } = "";

    /// <summary>Stacks, not pieces.</summary>
    public int Count => _items.Count;

    public bool IsEmpty => _items.Count == 0;

    /// <summary>Grams. Who changes the number of pieces in a stack calls <see cref="InvalidateWeight"/>.</summary>
    public int TotalWeight
    {
        get
        {
            if (!_invalidateWeight)
                return _totalWeight;
            _totalWeight = 0;
            foreach (var item in _items)
                _totalWeight += item.TotalWeight;
            _invalidateWeight = false;
            return _totalWeight;
        }
    }

    /// <summary>The list itself.</summary>
    public List<Item> GetItems() => _items;

    /// <summary>Puts an item in, onto a stack of its kind where it can merge.</summary>
    public void Add(Item item, bool addToFront)
    {
        _invalidateWeight = true;
        if (item.Collectable && FindSameCollectable(item) is { } stack)
            stack.Count += item.Count;
        else
        {
            if (_owner is not null)
                item.EntityComponent = _owner.EntityComponent;
            _items.Insert(addToFront ? 0 : _items.Count, item);
        }
        var forPlayer = _owner is Character { IsPlayer: true };
        if (forPlayer && _owner!.EntityComponent != null && item.Prototype != null)
            Game.World.SendAnalyticEvent("item_recieved", new Dictionary<string, object> { ["item_id"] = item.Prototype.Name }, true, true, true);
        OnItemAdded?.Invoke(item);
        if (forPlayer)
            Game.World.OnPlayerTakeItem(item);
    }

    public bool Remove(Item item)
    {
        var removed = _items.Remove(item);
        _invalidateWeight = true;
        OnItemRemoved?.Invoke(item);
        // By now it may have a new holder.
        if (removed && _owner is not null && ReferenceEquals(item.EntityComponent, _owner.EntityComponent))
            item.EntityComponent = null;
        return removed;
    }

    /// <summary>Takes pieces from the first stack that has enough of them.</summary>
    public bool RemoveSame(Item item)
    {
        var stack = FindEnough(item);
        if (stack is null)
            return false;
        stack.Count -= item.Count;
        _invalidateWeight = true;
        if (stack.Count == 0)
            Remove(stack);
        return true;
    }

    public bool Has(Item item) => FindEnough(item) is not null;

    public bool ContainsByRef(Item item) => _items.Contains(item);

    public Item? FindSame(Item item) => FindSame(item.Prototype);

    public Item? FindSame(EntityProto? proto)
    {
        foreach (var item in _items)
            if (item.Prototype == proto)
                return item;
        return null;
    }

    /// <summary>The stack that an item would join.</summary>
    public Item? FindSameCollectable(Item item)
    {
        foreach (var stack in _items)
            if (stack.Prototype == item.Prototype && stack.Collectable)
                return stack;
        return null;
    }

    public Item? FindByName(string name)
    {
        foreach (var item in _items)
            if (item.Prototype != null && item.Prototype.Name == name)
                return item;
        return null;
    }

    public int GetCost()
    {
        var cost = 0;
        foreach (var item in _items)
            cost += item.GetCost();
        return cost;
    }

    public void Clear()
    {
        foreach (var item in _items.ToArray())
            OnItemRemoved?.Invoke(item);
        _items.Clear();
        _invalidateWeight = true;
    }

    public void Swap(Item orig, Item next)
    {
        _items[_items.IndexOf(orig)] = next;
        _invalidateWeight = true;
    }

    public void Replace(Item from, Item to)
    {
        for (var i = 0; i < _items.Count; i++)
            if (ReferenceEquals(_items[i], from))
                _items[i] = to;
    }

    /// <summary>The owner is shown by another component now.</summary>
    public void Invalidate()
    {
        if (_owner is null)
            return;
        foreach (var item in _items)
            item.EntityComponent = _owner.EntityComponent;
    }

    public void InvalidateWeight() => _invalidateWeight = true;

    /// <summary>Lays down what ticks, before somebody else's goods are looked through. (The first letter is Cyrillic.)</summary>
    public void СheckForSuspiciousItems()
    {
        if (_owner is not Character || _owner.EntityComponent is not CharacterComponent character || character == null)
            return;
        foreach (var item in _items.ToArray())
            if (item is Explosive { IsArmed: true })
                character.DropItem(item);
    }

    Item? FindEnough(Item item)
    {
        foreach (var stack in _items)
            if (stack.Prototype == item.Prototype && stack.Count >= item.Count)
                return stack;
        return null;
    }
}
