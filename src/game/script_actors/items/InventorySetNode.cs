/*
 * Keeps a stock of its own, stored with the node, and adds clones of it to the named target's
 * inventory. What the target already has stays. With random set, each item is given or left out by
 * a toss, and Thin then cuts the count of those given.
 */
using JSon;

namespace Zelk;

/// <summary>Puts goods into a chest, a thing or somebody's bag: all of them, or some at random.</summary>
public sealed class InventorySetNode : StateNode
{
    readonly Inventory inventory = new(null);
    string inventoryObject = "";
    bool random;

    public override void Start()
    {
        var target = GetObjectByName(inventoryObject);
        if (target == null)
        {
            Log.Error("InventorySetNode:SetNode not found game object :" + inventoryObject);
            return;
        }
        if (TryGetCharacter(target, out var who) && who.IsPlayer)
            Game.World.HUD.NotifyInventoryUpdate();
        if (Inventories.Of(target) is not { } receiver)
            return;
        foreach (var item in inventory.GetItems())
            if ((!random || Rand.Range(0, 2) != 0) && item.Clone() is { } given)
            {
                if (random)
                    Thin(given);
                receiver.Add(given, false);
            }
    }

    protected override void Keys(NodeKeys keys)
    {
        // The stock is a list of records, so it is written and read by hand and not through a key
        // method.
        if (keys.Writes)
        {
            var records = new JArray();
            inventory.Serialize(records);
            keys.Record["inventory"] = records;
        }
        else
            inventory.Deserialize(keys.Record["inventory"]);
        keys.Text("inventoryObject", ref inventoryObject, always: true);
        keys.Flag("random", ref random, usual: false);
    }

    static void Thin(Item item)
    {
        // The upper end is raised by one so that the full count can come up: of 5 pieces 1 to 5
        // are given, never none.
        item.Count = Rand.Range(1, item.Count + 1);
        if (item is Weapon weapon)
            weapon.Ammo.Count = Rand.Range(0, weapon.Ammo.Count + 1);
    }
}
