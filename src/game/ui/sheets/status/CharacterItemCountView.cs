/*
 * Shows the count of the stack that the inventory finds under the item's name. It listens to that
 * stack for changes, and looks it up again when an item of the same prototype is added or removed.
 * The action given to UntilNext ends these subscriptions.
 */
namespace Zelk;

/// <summary>How many pieces of one thing somebody has in the bag.</summary>
public sealed class CharacterItemCountView : CharacterFollower
{
    ItemProto _itemProto = null!;
    LocText _text = null!;

    [NonSerialized]
    Item? counted;

    public void SetValue(int count) => _text.SetTextValues(count);

    /// <summary>Another stack may have taken the place of the one that was counted.</summary>
    public void CheckItemSubscription(Item item)
    {
        if (item.Prototype == _itemProto)
            Count();
    }

    protected override void Show(CharacterComponent character)
    {
        var inventory = character.Character.Inventory;
        inventory.OnItemAdded += CheckItemSubscription;
        inventory.OnItemRemoved += CheckItemSubscription;
        UntilNext(() =>
        {
            inventory.OnItemAdded -= CheckItemSubscription;
            inventory.OnItemRemoved -= CheckItemSubscription;
            Forget();
        });
        Count();
    }

    void Count()
    {
        // Lets go of the old stack first, or its changes would still write their count over that
        // of the new one.
        Forget();
        counted = Followed!.Character.Inventory.FindByName(_itemProto.Name);
        if (counted is not null)
            counted.OnCountChanged += SetValue;
        // Having no stack counts as 0.
        SetValue(counted?.Count ?? 0);
    }

    void Forget()
    {
        if (counted is not null)
            counted.OnCountChanged -= SetValue;
        counted = null;
    }
}
