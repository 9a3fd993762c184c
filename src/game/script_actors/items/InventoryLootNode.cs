/*
 * Takes belongings from each character found, or clears chests, as lootType says. Loot works in a
 * fixed order: it reckons the shared money, empties the bag, strips hands and clothes, pays the
 * money out and then does what is special to the kind. The receiver is optional, and without one
 * the things taken are dropped from the slots and lists and go nowhere.
 */
namespace Zelk;

/// <summary>Strips characters of what they have. Somebody or something may receive it; otherwise it is gone.</summary>
public sealed partial class InventoryLootNode : FindMultipleObjectsNode
{
    /// <summary>What is worth less isn't carried away.</summary>
    const int Worthwhile = 50;

    LootType lootType = LootType.All;
    string inventoryObject = "";

    public override void Start()
    {
        var targets = new List<SceneObject>();
        GetObjects(targets);
        foreach (var target in targets)
        {
            // Only this kind touches chests, and it passes characters by; all others do the
            // reverse.
            if (lootType == LootType.ClearChest)
            {
                if (ComponentOf(target) is ChestComponent { chest: { } chest })
                    chest.Inventory.Clear();
            }
            else if (TryGetCharacter(target, out var victim))
                Loot(victim);
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("lootType", ref lootType);
        keys.Text("inventoryObject", ref inventoryObject, always: true);
        base.Keys(keys);
    }

    void Loot(CharacterComponent victim)
    {
        if (victim.IsPlayer)
            Game.World.HUD.NotifyInventoryUpdate();
        var receiver = inventoryObject.Length == 0 ? null : Inventories.Of(FindActive(inventoryObject));
        var character = victim.Character;
        // Reckoned before the bag is emptied, for then the money is gone from it. Of 101 coins
        // each side gets 50 and the odd one is lost.
        var half = SharesMoney ? (character.Inventory.FindSame(Game.World.m_MoneyProto)?.Count ?? 0) / 2 : 0;
        if (EmptiesBag)
            EmptyBag(character.Inventory, receiver);
        if (Strips)
            Strip(character, receiver);
        // EmptyBag has held the money back, so both halves are made anew. Without a receiver the
        // second half vanishes.
        if (half > 0)
        {
            Inventories.AddMoney(character.Inventory, half);
            Inventories.AddMoney(receiver, half);
        }
        switch (lootType)
        {
            case LootType.HandItem:
                // By reference, so that the slot itself is emptied.
                Hand(ref character.MainItem[character.MainItemIndex], receiver);
                break;
            case LootType.RandomItem or LootType.RandomItemToMoney:
                LoseSome(character.Inventory);
                break;
            case LootType.AllAndGround:
                // Hides the items lying anywhere in the scene, not just those near the victim.
                foreach (var item in App.Current.Scene.FindAll<ItemComponent>())
                    item.SceneObject.SetActive(false);
                break;
            // Comes after the bag and the slots have been handed over, since it sorts through what
            // the receiver holds by now. That includes what the receiver had before.
            case LootType.AllExpensiveOtherDrop when receiver is not null:
                DropCheap(victim, receiver);
                break;
        }
        victim.InvalidateAllSlots(true);
    }

    // The bag is cleared first: it may be the receiver's own.
    void EmptyBag(Inventory bag, Inventory? receiver)
    {
        var items = bag.GetItems().ToArray();
        bag.Clear();
        // Shared money is skipped here, because Loot pays it out later.
        foreach (var item in items)
            if (!SharesMoney || item.Prototype != Game.World.m_MoneyProto)
                receiver?.Add(item, false);
    }

    void Strip(Character character, Inventory? receiver)
    {
        Hand(ref character.MainItem[0], receiver);
        Hand(ref character.MainItem[1], receiver);
        if (!LeavesArmor)
            character.Armor = Undress(character.Armor, receiver);
        character.Rucksack = Undress(character.Rucksack, receiver);
        character.Mask = Undress(character.Mask, receiver);
        character.Cap = Undress(character.Cap, receiver);
    }

    static void Hand(ref Item? slot, Inventory? receiver)
    {
        if (slot is not null)
            receiver?.Add(slot, false);
        slot = null;
    }

    /// <summary>
    /// Gives back null for the caller to put into the slot; forgetting that would leave the piece
    /// both worn and handed over.
    /// </summary>
    static Uniform? Undress(Uniform? worn, Inventory? receiver)
    {
        if (worn is not null)
            receiver?.Add(worn, false);
        return null;
    }

    /// <summary>Some pieces of one stack vanish; sold, they bring half the price of one.</summary>
    void LoseSome(Inventory bag)
    {
        if (bag.IsEmpty)
            return;
        var stack = bag.GetItems()[Rand.Range(0, bag.Count)];
        // What remains of the stack: of 5 pieces at least 1 stays. A single piece can't be split,
        // so its stack is removed.
        var left = Rand.Range(1, stack.Count);
        if (left >= stack.Count)
            bag.Remove(stack);
        else
        {
            stack.Count = left;
            bag.InvalidateWeight();
        }
        if (lootType == LootType.RandomItemToMoney && stack.Prototype.Exists(out var proto))
            Inventories.AddMoney(bag, proto.Cost / 2);
    }

    /// <summary>What nothing can show on the ground is carried along.</summary>
    static void DropCheap(CharacterComponent victim, Inventory receiver)
    {
        // Goes over a copy, since the loop takes items out and may put them back.
        foreach (var item in receiver.GetItems().ToArray())
        {
            // Memos are put down whatever they cost; other things only below 50.
            if (item is not Memo && item.GetCost() >= Worthwhile)
                continue;
            if (item.Prototype == null || item.Prototype.Template == null)
                continue;
            receiver.Remove(item);
            // If it couldn't be dropped, the receiver gets it back, so nothing is lost.
            if (!victim.DropItem(item))
                receiver.Add(item, false);
        }
    }
}
