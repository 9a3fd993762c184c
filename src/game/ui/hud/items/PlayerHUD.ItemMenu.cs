namespace Zelk;

/// <summary>What can be done with the item in a cell.</summary>
public sealed partial class PlayerHUD
{
    public void BeginItemMenu(InventorySlot slot) => PlayUISound(m_Sounds.m_PickItem);

    public void EndItemMenu(InventorySlot slot) => PlayUISound(m_Sounds.m_PutItem);

    /// <summary>Unloads a weapon, and uses whatever else can be used.</summary>
    public void UseSlotItem(InventorySlot slot)
    {
    }

    public void NotifyPlayerItemAdded(Item item)
    {
        var caption = item.Prototype is var proto && proto != null ? proto.Caption : "";
        if (item.Count < 2)
            Game.World.Msg(true, "notification.you.item.add", caption);
        else
            Game.World.Msg(true, "notification.you.item.adds", caption, item.Count);
        Game.World.HUD.PlayUISound(m_Sounds.addItem);
    }
}
