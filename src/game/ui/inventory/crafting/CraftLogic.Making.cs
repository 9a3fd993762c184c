/*
 * Turns what lies in the cells into a new item, or breaks a piece of it. MakeCraft finds the
 * recipes that the cells satisfy, picks one, teaches it to the player and rolls against the
 * chance; then Succeed or Fail changes the cells and reports the outcome. Afterwards the chosen
 * recipe takes its ingredients again, so that the player can go on at once.
 */
using static Zelk.CharacterResults;

namespace Zelk;

public sealed partial class CraftLogic
{
    public void MakeCraft(InventoryHUD inventoryHud)
    {
        // A refresh of the bag may have emptied the cells, so they are filled again before they
        // are read.
        Refill(inventoryHud);
        // The list is a copy: dropping a cell from it later spares that cell but leaves its item
        // in place.
        MakeCraft(inventoryHud, [.. _slots.Where(x => x.HasItem())]);
        InvalidateCraftItemsInfo(inventoryHud, false);
    }

    void MakeCraft(InventoryHUD inventoryHud, List<InventorySlot> items)
    {
        if (_crafts.Length == 0)
            return;
        // An experiment tries all loaded recipes, even those the player hasn't learned. A chosen
        // recipe is tried alone.
        var candidates = Array.FindAll(_crafts, x => (_craft == null || x == _craft) && CanMake(x, items));
        if (candidates.Length == 0)
        {
            // Two or more things that fit no recipe give "craft.nope", but only in an experiment.
            // With a recipe chosen, or a single thing, the player hears that more is needed.
            var message = items.Count == 0 ? "craft.empty" : items.Count == 1 || _craft != null ? "craft.more" : "craft.nope";
            Game.World.Msg(true, message);
            OnCraftDone(null, CraftStatus.NOT_ENOUGH_INGREDIENTS);
            Report("", message);
            return;
        }
        // The result of the last craft goes to the bag first, since a new one would take its place
        // in the cell.
        var made = _craftItem.Cell!.Item;
        _craftItem.Cell.Setup(null, InventorySlot.LocationType.CraftItem);
        inventoryHud.DropItemToBackpack(made);

        var best = candidates[Rand.Range(0, candidates.Length)];
        KeepIngredients(best, items);
        // The recipe is learned before the roll, so a failure teaches it too.
        if (!Game.World.HasRecipe(best))
        {
            Game.World.AddRecipe(best, true);
            AddRecipeItem(inventoryHud, best);
        }
        var chance = GetCraftChance(best.difficult);
        var luck = Game.World.PlayerCharacter!.Character.Stats.Luck;
        // With a luck of 10 the roll is from 0 to 89, so a chance of 30 succeeds on 0 to 30. With
        // a luck of 100 or more the roll is 0, and the chance is at least 1.
        if (chance >= Rand.Range(0, Math.Max(1, 100 - luck)))
            Succeed(inventoryHud, best, items, chance);
        else
            Fail(best, items);
    }

    void Succeed(InventoryHUD inventoryHud, CraftProto craft, List<InventorySlot> items, int chance)
    {
        Consume(craft, items);
        var proto = craft.result.Get()!;
        var item = (Item)proto.CreateEntity()!;
        item.Count = craft.resultCount;
        if (item is Weapon weapon)
            weapon.Ammo.Count = 0;
        _craftItem.Cell!.Setup(item, InventorySlot.LocationType.CraftItem);
        Game.World.OnCraftItem(item);
        // Harder recipes teach more: a chance of 40 gives 60 / 3 = 20, while 100 or above gives 1
        // / 3, which is 0.
        var experience = Game.World.GainExp(Math.Clamp(100 - chance, 1, 100) / 3);
        Game.World.Msg(false, "craft.make", proto.Caption, experience);
        Game.World.HUD.PlayUISound(craft.soundCreate.Get());
        inventoryHud.InvalidateInfo(false);
        Game.World.PlayerCharacter!.Character.results.AddData(Data.Craft, craft.resultCount);
        OnCraftDone(item, CraftStatus.SUCCESS);
        Report(proto.Name, "craft.make");
    }

    /// <summary>Something breaks, but never more than one piece.</summary>
    void Fail(CraftProto craft, List<InventorySlot> items)
    {
        // Only cells that KeepIngredients left in the list can lose a piece, so things foreign to
        // the recipe aren't harmed.
        var cell = items[Rand.Range(0, items.Count)];
        var proto = cell.Item!.Prototype!;
        Game.World.HUD.PlayUISound(craft.soundFail.Get());
        Game.World.Msg(false, "craft.fail", proto.Fail);
        Take(cell, 1);
        OnCraftDone(null, CraftStatus.FAILURE);
        Report(proto.Name, "craft.fail");
    }

    /// <summary>Recipes without ingredients would make something of nothing.</summary>
    static bool CanMake(CraftProto craft, List<InventorySlot> items) =>
        craft.ingredients.Length > 0 && craft.result.Get() != null && Array.TrueForAll(craft.ingredients, x => Array.Exists(x.variants, y => HasIngredient(y.Get(), items, x.count)));

    /// <summary>
    /// One stack must hold the whole count: two stacks of 3 don't make up for 5.
    /// </summary>
    static bool HasIngredient(ItemProto? prototype, List<InventorySlot> items, int count) =>
        prototype != null && items.Exists(x => x.Item!.Prototype == prototype && x.Item.Count >= count);

    /// <summary>Drops from the list what the recipe has no use for, or what there is too little of.</summary>
    static void KeepIngredients(CraftProto craft, List<InventorySlot> items)
    {
        foreach (var ingredient in craft.ingredients)
            foreach (var variant in ingredient.variants)
                if (variant.Get() is var proto && !HasIngredient(proto, items, ingredient.count))
                    items.RemoveAll(x => x.Item!.Prototype == proto);
        // Other things may lie in the cells during an experiment. They are neither consumed nor
        // broken.
        items.RemoveAll(x => !Array.Exists(craft.ingredients, y => Array.Exists(y.variants, z => z.Get() == x.Item!.Prototype)));
    }

    static void Consume(CraftProto craft, List<InventorySlot> items)
    {
        // Ingredients that aren't consumable never enter this list, so they stay in their cells.
        var open = craft.ingredients.Where(x => x.consumable).ToList();
        foreach (var cell in items)
            open.RemoveAll(x =>
            {
                // The item is read anew for each ingredient, since the one before may have used it
                // up. A stack of 5 can pay for 2 and then for 3. A paid ingredient leaves the
                // list, so another variant in a later cell isn't taken as well.
                if (cell.Item is not { } item || item.Count < x.count || !Array.Exists(x.variants, y => y.Get() == item.Prototype))
                    return false;
                Take(cell, x.count);
                return true;
            });
    }

    /// <summary>
    /// The caller makes sure that the cell holds at least this many. A stack that comes to 0 leaves
    /// the cell empty.
    /// </summary>
    static void Take(InventorySlot cell, int count)
    {
        var item = cell.Item!;
        item.Count -= count;
        cell.Setup(item.Count > 0 ? item : null, cell.Location);
    }

    static void Report(string item, string result) =>
        Game.World.SendAnalyticEvent("item_crafted", new() { ["item_id"] = item, ["result"] = result }, true, true, true);

    /// <summary>The chosen recipe takes its ingredients anew, and what is shown of them follows.</summary>
    void InvalidateCraftItemsInfo(InventoryHUD inventoryHud, bool forceReset)
    {
        var filled = OnCraftItemSelect(inventoryHud, _craft, forceReset);
        var button = FindCraftItemBtnHud(_craft);
        if (button != null)
            button.InvalidateInfo(filled);
    }

    /// <summary>
    /// Without a recipe this finds the experiment's button, whose Proto is null too.
    /// </summary>
    CraftItemBtnHUD? FindCraftItemBtnHud(CraftProto? craft) => _craftItemBtns.Find(x => x.Proto == craft);
}
