namespace Zelk;

public sealed partial class BarterHUD
{
    /// <summary>Swaps what lies on the tables, if both sides agree.</summary>
    public void Trade()
    {
        if (!IsShown || State is not { } state)
            return;
        var flags = state.onTrade(_data, this);
        if (flags.HasFlag(ResultFlags.Success))
            Exchange(state);
        if (flags.HasFlag(ResultFlags.Close))
            Close();
    }

    /// <summary>Lays all that is seen of the other side's things on its table, and swaps.</summary>
    public void TakeAll()
    {
        if (!IsShown || State is not { } state)
            return;
        foreach (var slot in RightBackpack.GetAllSlots())
        {
            if (slot.Item is not { Count: > 0 } item || slot.Location == RightTradeBackpack.Location)
                continue;
            if (!state.onDropToBackpack(slot, RightTradeBackpack, _data, this))
                return;
            MovedItem(RightTradeBackpack, RightBackpack, _rightTradeInventory!, _rightInventory!, slot, item.Count, state, _data);
            if (!IsShown)
                return;
        }
        Invalidate();
        // A trade without goods would close the screen, though a filter may only hide them.
        if (_rightTradeInventory!.IsEmpty)
            return;
        ShowTakeAll(false);
        SetTradeButtonText("commonbutton.done");
        Trade();
    }

    /// <summary>Swaps what lies on the tables without asking for a price.</summary>
    public void CollectStolenItems()
    {
        if (_leftTradeInventory is not { } offered || _rightTradeInventory is not { } wanted)
            return;
        GiveToParty(Empty(wanted, fromEnd: true));
        foreach (var item in Empty(offered, fromEnd: true))
            Give(item, _rightInventory!);
        Invalidate();
    }

    static List<Item> Empty(Inventory inventory, bool fromEnd = false)
    {
        var items = new List<Item>(inventory.GetItems());
        if (fromEnd)
            items.Reverse();
        inventory.Clear();
        return items;
    }

    static void Give(Item item, Inventory inventory)
    {
        inventory.Add(item, false);
        // On the table nobody held it, and a fuse that burnt down there went unheard.
        if (item is Explosive explosive)
            explosive.CheckTimer();
    }

    void Exchange(BarterPocketState state)
    {
        foreach (var item in Empty(_leftTradeInventory!))
            Give(item, _rightInventory!);
        var wanted = Empty(_rightTradeInventory!);
        if (IsPaid)
            GiveToParty(wanted);
        else
            GiveWhatFits(wanted);
        ShowAll();
        state.invalidateCost(_data, this);
        SetTradeButtonText("commonbutton.close2");
        if (state.kind == Mode.Pocket)
            ShowTakeAll(!_rightInventory!.IsEmpty);
        _rightInventory!.СheckForSuspiciousItems();
        // Who sees what ticks there may end all this.
        if (IsShown)
            Game.World.slotSelector.SelectFirstItem(true);
    }

    /// <summary>What a team mate can't carry stays where it was.</summary>
    void GiveWhatFits(List<Item> items)
    {
        foreach (var item in items)
        {
            if (CheckTeammateOverweight(item))
            {
                Give(item, _rightInventory!);
                ShowTakeAll(true);
            }
            else
                Give(item, _leftInventory!);
        }
    }

    /// <summary>To the member that is shown; from the first thing it can't carry, the player takes all.</summary>
    void GiveToParty(List<Item> items)
    {
        var isRefused = false;
        foreach (var item in items)
        {
            if (CheckTeammateOverweight(item))
            {
                CharacterSelectorHUD.Reset();
                _leftInventory = CurrentCharacter.Character.Inventory;
                isRefused = true;
            }
            if (isRefused)
                Hud.NotifyPlayerItemAdded(item);
            Give(item, _leftInventory!);
        }
    }
}
