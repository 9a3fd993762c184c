using static Zelk.ItemMenuHUD;

namespace Zelk;

/// <summary>A card about the chosen item of a list, right below its cell.</summary>
public sealed class MobileInventoryItemHUD : Component
{
    /// <summary>Units for the title and the borders.</summary>
    const float Frame = 100;

    public Label Title = null!;
    public Label Weight = null!;
    public Label LeftText = null!;
    public Label RightText = null!;

    /// <summary>The button that uses or unloads the item.</summary>
    SceneObject _buttonPanel = null!;
    LocalizedText _itemActionButtonText = null!;

    [NonSerialized]
    InventorySlot? _slot;

    public void Show(InventorySlot slot)
    {
        _slot = slot;
        if (slot.Item is not { Prototype: var proto } item || proto == null)
            return;
        SceneObject.LocalScale = new(1);
        Title.Text = proto.Caption;
        BindWeight(item);
        PlayerHUD.GetItemDesc(item, out var left, out var right);
        RightText.SceneObject.SetActive(right.Length > 0);
        ShowAction(slot, item);
        LeftText.Text = $"{proto.Description}\n{left}";
        RightText.Text = right;
        FitBelow(slot);
    }

    /// <summary>The weight of one piece.</summary>
    public void BindWeight(Item item)
    {
        if (item.Prototype.Exists(out var proto))
            Weight.Text = Game.Format(Localization.Localize("playerinfo.itemweight"), Game.GramsToKg(proto.Weight));
    }

    /// <summary>What the button does.</summary>
    public void ShowMemo()
    {
        if (_slot == null)
            return;
        Game.World.HUD.UseSlotItem(_slot);
        _slot.RequestDeselection();
    }

    /// <summary>At a trade things are only read and unloaded. In the player's own bag all is used that can be.</summary>
    void ShowAction(InventorySlot slot, Item item)
    {
        var (hud, menu) = (Game.World.HUD, MenuType.None);
        if (hud.Inventory.IsShown)
            menu = hud.InHand.FindUse(slot);
        else if (hud.Barter.BeginItemMenu(MenuType.None, slot) is var offered && (item is Memo || !offered.HasFlag(MenuType.Use)))
            menu = offered;
        var uses = menu.HasFlag(MenuType.Use);
        _buttonPanel.SetActive(uses || menu.HasFlag(MenuType.Unload));
        _itemActionButtonText.Text = uses ? "itemmenu.use" : "itemmenu.unload";
    }

    void FitBelow(InventorySlot slot)
    {
        LeftText.Rect.Parent!.RebuildLayout();
        var button = _buttonPanel.Active ? RectNode.Of(_buttonPanel)!.Size.Y : 0;
        var card = RectNode.Of(SceneObject)!;
        card.SetHeight(button + Frame + MathF.Max(HeightOf(LeftText), HeightOf(RightText)));
        card.AnchoredPosition = default;
        var (own, cell) = (SceneObject.SiblingIndex, slot.SceneObject.SiblingIndex);
        SceneObject.SiblingIndex = own >= cell ? cell + 1 : cell;
    }

    static float HeightOf(Label text) => text.SceneObject.Active ? text.Rect.Measure(1).Preferred : 0;
}
