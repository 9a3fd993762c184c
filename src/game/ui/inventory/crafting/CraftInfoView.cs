/*
 * Builds a throwaway item of the recipe's result to read its title, weight and description into
 * the labels. Observe hooks the panel to a button, and from then on each selection or deselection
 * of that button moves, fills and shows or hides it.
 */
namespace Zelk;

/// <summary>Tells what the chosen recipe makes, right below its button.</summary>
public sealed class CraftInfoView : Component
{
    Label _description = null!;
    Label _params = null!;
    Label _title = null!;
    Label _weight = null!;

    /// <summary>An experiment promises nothing, so there this part is hidden.</summary>
    SceneObject _infoPanel = null!;

    RectNode Rect => Get<RectNode>()!;

    public bool IsInfoActive => _infoPanel.Active;

    public void Observe(CraftItemBtnHUD craftItemBtn) => craftItemBtn.OnCraftItemSelected += OnCraftItemSelected;

    public void OnCraftItemSelected(CraftItemBtnHUD button, bool disable)
    {
        SceneObject.SetActive(!disable);
        // Moving the panel shifts its siblings. With the button at 2 and the panel at 5, it goes
        // to 3. With the button at 5 and the panel at 2, the button slips to 4, so 5 is right
        // below it.
        var at = button.SceneObject.SiblingIndex;
        SceneObject.SiblingIndex = at < SceneObject.SiblingIndex ? at + 1 : at;
        if (button.Proto != null && button.Proto.result.Get().Exists(out var result))
            ShowInfo((Item)result.CreateEntity()!);
        else
            HideInfo();
        Rect.RebuildLayout();
    }

    public void ShowInfo(Item item)
    {
        var proto = item.Prototype!;
        _title.Text = proto.Caption;
        _infoPanel.SetActive(true);
        PlayerHUD.GetItemDesc(item, out var columnLeft, out var columnRight);
        // The second text gives both weights, for when the item's total differs from that of its
        // prototype.
        _weight.Text = proto.Weight == item.TotalWeight
            ? Game.Format(Localization.Localize("playerinfo.itemweight"), Game.GramsToKg(proto.Weight))
            : Game.Format(Localization.Localize("playerinfo.itemweight2"), Game.GramsToKg(proto.Weight), Game.GramsToKg(item.TotalWeight));
        _description.Text = $"{proto.Description}\n{columnLeft}".TrimEnd();
        _params.Text = columnRight.TrimEnd();
        _params.SceneObject.SetActive(columnRight.Length > 0);
        Rect.RebuildLayout();
    }

    public void HideInfo()
    {
        if (!IsInfoActive)
            return;
        _infoPanel.SetActive(false);
        Rect.RebuildLayout();
    }
}
