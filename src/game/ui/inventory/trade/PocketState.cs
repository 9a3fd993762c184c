/*
 * Sets the rules for looting and stealing by filling in the callbacks of BarterPocketState. Drops
 * on a backpack or a teammate's tab pass through TryTake, which lets CheckRedHanded decide whether
 * the thief gets away; a false result forbids the move, and the screen may be closed by then. No
 * prices count here, so Trade succeeds as soon as anything lies on a table. Closing costs action
 * points and tells the listener what is left.
 */
using System.Diagnostics.CodeAnalysis;
using static Zelk.BarterHUD;

namespace Zelk;

/// <summary>Takes without paying, from what holds things, from the dead, or out of a pocket: somebody may mind.</summary>
public sealed partial class PocketState : BarterPocketState
{
    NPCCharacterPanel? _panel;

    [SetsRequiredMembers]
    public PocketState()
    {
        kind = Mode.Pocket;
        onStateEnter = (data, hud, _) => LayOut((PocketData)data, hud);
        onShow = (_, hud) => Open(hud);
        onClose = (data, hud) => Close((PocketData)data, hud);
        onTrade = (_, hud) => Trade(hud);
        onBeginItemMenu = (menu, slot, data, hud) => BeginItemMenu(menu, slot, (PocketData)data, hud);
        onEndItemMenu = (menu, slot, data, hud) => EndItemMenu(menu, slot, (PocketData)data, hud);
        onTeammateTabItemDrop = (slot, data, hud) => TryTake(slot, true, (PocketData)data, hud);
        onDropToBackpack = (slot, backpack, data, hud) =>
            TryTake(slot, backpack.Location == InventorySlot.LocationType.BackpackTradeSecond, (PocketData)data, hud);
    }

    /// <summary>
    /// The victim may feel it, and those who own the place may see it. Who is caught keeps what was laid out already, and
    /// the screen closes.
    /// </summary>
    /// <param name="steal">Something is taken; otherwise the thief only fumbles.</param>
    public bool CheckRedHanded(Item item, bool steal, PocketData data, BarterHUD hud)
    {
        var player = Game.World.Player!;
        // Both checks must succeed. The first, against the victim, is made only when stealing; the
        // second, for the fraction, is made for loot too. If the first fails, the second isn't
        // made.
        if ((!data.steal || player.TrySteal(item, steal)) && player.CharacterComponent.TrySteal(data.fraction))
            return false;
        // Noted before the screen closes, since the message below is about how things stood at the
        // attempt.
        var isFar = data.steal && !player.ReachesVictim;
        // Has to come before closing, as the tables exist only while the screen is open.
        hud.CollectStolenItems();
        hud.Close();
        if (isFar)
            Game.World.HUD.Refuse("notification.steal_far", player.stealInteractive);
        return true;
    }

    /// <summary>Using up what belongs to others is stealing it.</summary>
    public bool CheckRedHandedUse<T>(InventorySlot slot, PocketData data, BarterHUD hud) where T : Item =>
        slot.Item is T item && slot.Location != InventorySlot.LocationType.Backpack && CheckRedHanded(item, true, data, hud);

    void LayOut(PocketData data, BarterHUD hud)
    {
        hud.ShowPrices(false);
        hud.ShowPartner(data.steal);
        var panel = GetCachedComponent(ref _panel, hud.SceneObject);
        if (panel == null)
            return;
        // Without a picture or a name, the panel keeps the one it has.
        if (data.npcSprite != null)
            panel.SetNPCSprite(data.npcSprite);
        if (data.npcName.Length > 0)
            panel.SetNPCName(data.npcName);
        panel.SetUseAssginedValues(true);
        panel.SceneObject.SetActive(true);
        hud.SetPartyTitle(data.steal || Input.GameInputActivityHelpers.IsMinded(data.fraction) ? "skills.steal" : "bartermenu.change");
    }

    static void Open(BarterHUD hud)
    {
        hud.RightBackpack.Invalidate();
        var isLoot = hud.RightBackpack.GetItemsCount() > 0;
        hud.ShowTakeAll(isLoot);
        if (!isLoot)
            return;
        Game.World.TutorialController.HandleEvent(TutorialEvent.LootOpened);
    }

    void Close(PocketData data, BarterHUD hud)
    {
        var player = Game.World.Player!;
        player.LockAP = 0;
        // Paid on closing, whether or not anything was taken: 10 points become 6.
        player.CharacterComponent.Character.AP -= AP_LOOT_COST;
        if (_panel != null)
            _panel.SetUseAssginedValues(false);
        // Cleared before the call, so that the listener hears only once even if its answer leads
        // back here.
        var ended = data.onPockedEnded;
        data.onPockedEnded = null;
        ended?.Invoke(hud.RightInventory);
    }

    static ResultFlags Trade(BarterHUD hud)
    {
        var (given, taken) = hud.Tables;
        if (given.IsEmpty && taken.IsEmpty)
            return ResultFlags.Failure | ResultFlags.Close;
        hud.TradeBoxText.Text = Localization.Localize("bartermenu.greatdeal");
        Game.World.HUD.PlayRandomUISound(Game.World.HUD.m_Sounds.tradeSucces);
        return ResultFlags.Success;
    }

    /// <summary>
    /// Laying something on the table of wanted things or on a teammate's tab counts as taking; a
    /// drop on any other grid is checked as fumbling.
    /// </summary>
    bool TryTake(InventorySlot slot, bool steal, PocketData data, BarterHUD hud)
    {
        if (slot.Item is not { } item || CheckRedHanded(item, steal, data, hud))
            return false;
        // The mark is set only once the thief has got away with it, and before the caller moves
        // the item.
        if (data.steal)
            item.fraction = GameConstants.KEY_ITEM_STOLEN;
        return true;
    }
}
