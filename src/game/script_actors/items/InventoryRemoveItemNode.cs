/*
 * Removes an item from each target found, or from one only, and tells the player about losses in
 * the party. Start chooses who is asked and in what order, and TryRemove does the work for one
 * target and says whether it succeeded. InventoryRemoveOwnerItemNode uses TryRemove as well.
 */
namespace Zelk;

/// <summary>Takes something from characters or chests. Of the party it is the player who gives it, if the player has it.</summary>
public sealed class InventoryRemoveItemNode : FindMultipleObjectsNode
{
    Item? item;
    bool invalidateItemsInHands;

    /// <summary>If the player hasn't got it, the first companion who has one gives it, and not each of them.</summary>
    bool fromOne;

    public override void Start()
    {
        if (item is null)
            return;
        var targets = new List<SceneObject>();
        GetObjects(targets);
        // Only a name that begins with a dollar sign and expands to the team gives the player
        // precedence. If the player can't give it, the loop below asks all targets.
        if (keyName.StartsWith('$') && GameUtils.IsTeam(Expand(keyName)))
        {
            var player = targets.Find(static x => ComponentOf(x) is CharacterComponent { IsPlayer: true });
            if (player != null && TryRemove(player, item, invalidateItemsInHands))
                return;
        }
        // Without fromOne every target that has the item loses it.
        foreach (var target in targets)
            if (TryRemove(target, item, invalidateItemsInHands) && fromOne)
                return;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Thing("item", ref item);
        keys.Flag("invalidateItemsInHands", ref invalidateItemsInHands, usual: false);
        keys.Flag("fromOne", ref fromOne, usual: false);
        base.Keys(keys);
    }

    internal static bool TryRemove(SceneObject target, Item item, bool refreshHands)
    {
        // The clone is what gets used up in the search, so the item keeps its count for the
        // message and for the next target.
        if (item.Clone() is not { } taken)
            return false;
        if (ComponentOf(target) is not CharacterComponent character)
            return ComponentOf(target) is ChestComponent { chest: { } chest } && chest.Inventory.RemoveSame(taken);
        var hands = character.Character.MainItem;
        // Noted before the removal, to see afterwards whether a hand has become empty.
        var (held, other) = (hands[0] is not null, hands[1] is not null);
        // The trading table is searched only if the character's own things didn't yield it.
        if (!character.Character.RemoveItem(taken) && !TakeFromTable(character, taken))
            return false;
        Tell(character, item);
        if (refreshHands && ((held && hands[0] is null) || (other && hands[1] is null)))
            character.InvalidateWeapon(false, null);
        return true;
    }

    /// <summary>During a trade it may lie among what is offered.</summary>
    static bool TakeFromTable(CharacterComponent character, Item taken)
    {
        var barter = Game.World.HUD.Barter;
        // The party's offers lie on the left, those of anybody else on the right.
        return barter.IsShown && barter.TakeFromTable(character.IsPlayerOrTeammate ? barter.LeftTradeBackpack : barter.RightTradeBackpack, taken);
    }

    static void Tell(CharacterComponent character, Item item)
    {
        if (!character.IsPlayerOrTeammate)
            return;
        // The plural has its own text key: 3 pieces give one that ends in "removes".
        var (world, caption, many) = (Game.World, item.Prototype!.Caption, item.Count > 1 ? "s" : "");
        if (character.IsPlayer)
            world.Msg(true, "notification.you.item.remove" + many, caption, item.Count);
        else
        {
            var proto = character.Character.CharProto;
            var name = proto == null ? "" : Localization.Localize($"character.{proto.Name}.full");
            world.Msg(true, $"notification.teammate.item.remove{many}{character.GetGenderPostID()}", name, caption, item.Count);
        }
        world.HUD.PlayUISound(world.HUD.m_Sounds.removeItem);
    }
}
