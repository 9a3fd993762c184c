namespace Zelk;

/// <summary>
/// What lies around the member whose bag is open. It stays in the world until the screen closes; what is laid down
/// appears there then.
/// </summary>
sealed class GroundPile(InventoryHUD bag)
{
    const float Reach = 4;

    readonly List<LyingItem> _itemsOnGround = [];

    /// <summary>Exists as long as the screen is open.</summary>
    Inventory? _groundInventory;

    public Inventory? Goods => _groundInventory;

    public Inventory Find()
    {
        var member = bag.CurrentCharacter;
        var ground = _groundInventory = new Inventory(null);
        var around = new Collider[255];
        var count = Physics.Overlap(member.Position, Reach, around, triggers: true);
        foreach (var collider in around.AsSpan(0, count))
        {
            var found = collider.SceneObject.Get<ItemComponent>();
            if (found == null || found.item is not { } item || ground.ContainsByRef(item) || member.CanSteal(item.fraction) != null)
                continue;
            if (!item.HasKey(GameConstants.KEY_LOOTED))
            {
                item.AddKey(GameConstants.KEY_LOOTED);
                Game.World.PlayerCharacter!.Character.results.CheckMoney(item);
            }
            _itemsOnGround.Add(new LyingItem(found, item));
            ground.GetItems().Add(item);
        }
        return ground;
    }

    /// <summary>Others walk about meanwhile: what one side has taken, the other can't take any more.</summary>
    public void Sync()
    {
        if (_groundInventory is not { } ground)
            return;
        for (var i = _itemsOnGround.Count - 1; i >= 0; i--)
        {
            var lying = _itemsOnGround[i];
            if (!lying.IsGone)
            {
                lying.SetTaken(!ground.ContainsByRef(lying.Item));
                continue;
            }
            _itemsOnGround.RemoveAt(i);
            if (!ground.Remove(lying.Item))
                continue;
            var cell = bag.Ground.GetSlotByItem(lying.Item);
            if (cell != null)
                bag.Ground.RemoveSlot(cell);
        }
    }

    public void Leave()
    {
        Sync();
        bag.Ground.Clear();
        if (_groundInventory is not { } ground)
            return;
        _groundInventory = null;
        foreach (var item in ground.GetItems())
        {
            var at = _itemsOnGround.FindIndex(x => ReferenceEquals(x.Item, item));
            if (at < 0)
            {
                PutDown(item);
                continue;
            }
            item.Count = item.Count;
            _itemsOnGround[at].LieAgain();
            _itemsOnGround.RemoveAt(at);
        }
        foreach (var lying in _itemsOnGround)
            lying.Destroy();
        _itemsOnGround.Clear();
    }

    /// <summary>What cannot be shown in the world stays with the player.</summary>
    static void PutDown(Item item)
    {
        var player = Game.World.PlayerCharacter!;
        if (!player.DropItem(item))
            player.Character.Inventory.Add(item, false);
        // Until now nobody held it, and a fuse that burnt down meanwhile went unheard.
        (item as Explosive)?.CheckTimer();
    }
}
