using static Zelk.InventoryHUD;

namespace Zelk;

// What lies in the four cells. Whoever moves it there or away keeps the bag's refreshes from taking it back meanwhile.
public sealed partial class CraftLogic
{
    /// <returns>For each ingredient, which variant lies in the cell.</returns>
    public int[] OnCraftItemSelect(InventoryHUD inventoryHud, CraftProto? craft, bool forceReset)
    {
        UnSubscribe(inventoryHud);
        _wantsRefill = false;
        Array.Clear(_filledSlotsIndices);
        var same = craft == _craft;
        _craft = craft;
        if (!same || forceReset)
            ClearCraftSlots(inventoryHud);
        var follows = craft != null && !forceReset;
        ShowChance(follows ? craft : null);
        // What the player has hidden in the list is there all the same.
        if (follows && inventoryHud.Backpack.IsFiltered)
            inventoryHud.ResetSort();
        if (follows)
            FillCraftSlots(inventoryHud, craft!);
        foreach (var zone in _dropZones)
            zone!.Enabled = craft == null;
        Subscribe(inventoryHud);
        return _filledSlotsIndices;
    }

    public int[] ClearCraftSlots(InventoryHUD inventoryHud)
    {
        Array.Clear(_filledSlotsIndices);
        foreach (var cell in _slots)
            if (cell.HasItem())
                inventoryHud.DropToBackpack(cell, true);
        return _filledSlotsIndices;
    }

    /// <summary>The player wants another variant of an ingredient.</summary>
    public void OnItemChanged(InventoryHUD inventoryHud, int ingredientId, int variantId)
    {
        if (_craft == null || ingredientId >= Math.Min(_craft.ingredients.Length, SLOTS_COUNT))
            return;
        UnSubscribe(inventoryHud);
        PutAway(inventoryHud, _slots[ingredientId]);
        SetFoundInventoryItem(
            inventoryHud, inventoryHud.GetItemsIndexer(false), _craft.ingredients[ingredientId], _slots, ingredientId, _filledSlotsIndices, null, true, variantId);
        Subscribe(inventoryHud);
    }

    void FillCraftSlots(InventoryHUD inventoryHud, CraftProto craft)
    {
        Array.Clear(_filledSlotsIndices);
        var (before, now) = (new List<Item>(), new List<Item>());
        foreach (var cell in _slots)
        {
            if (cell.Item is not { } item)
                continue;
            before.Add(item);
            PutAway(inventoryHud, cell);
        }
        // Looked up for each, since two ingredients may want the same thing.
        for (var i = 0; i < Math.Min(craft.ingredients.Length, SLOTS_COUNT); i++)
            SetFoundInventoryItem(inventoryHud, inventoryHud.GetItemsIndexer(false), craft.ingredients[i], _slots, i, _filledSlotsIndices, now, false, 0);
        if (!before.SequenceEqual(now))
            Game.World.HUD.PlayUISound(Game.World.HUD.m_Sounds.m_PutItem);
    }

    /// <summary>What a team mate can't carry stays on the ground.</summary>
    static void PutAway(InventoryHUD inventoryHud, InventorySlot cell)
    {
        if (!cell.HasItem())
            return;
        if (inventoryHud.CheckTeammateOverweightEx(cell.Item))
            inventoryHud.DropToGround(cell, true);
        else
            inventoryHud.DropToBackpack(cell, true);
    }

    /// <summary>Puts the best stack of an ingredient into its cell: the first variant of which there is enough, or else the largest stack.</summary>
    static void SetFoundInventoryItem(
        InventoryHUD inventoryHud,
        InventoryItemsIndexer indexer,
        CraftProto.Ingredient ingredient,
        InventorySlot[] craftSlots,
        int slotIndex,
        int[] outFilledSlotsIndices,
        List<Item>? outNewItems,
        bool useVariantIndex,
        int variantIndex)
    {
        outFilledSlotsIndices[slotIndex] = 0;
        InventorySlot? pick = null;
        for (var i = 0; i < ingredient.variants.Length; i++)
        {
            var variant = ingredient.variants[i].Get();
            if ((useVariantIndex && i != variantIndex) || variant == null)
                continue;
            // Another ingredient may have taken the stack.
            var found = indexer.ItemByPrototype(variant);
            if (found == null || found.Item is not { } item || item.Prototype != variant)
                continue;
            if (pick != null && (pick.Item!.Count >= ingredient.count || item.Count <= pick.Item.Count))
                continue;
            (pick, outFilledSlotsIndices[slotIndex]) = (found, i);
        }
        if (pick == null)
            return;
        outNewItems?.Add(pick.Item!);
        inventoryHud.DoDropSlotItem(craftSlots[slotIndex], pick, true);
    }
}
