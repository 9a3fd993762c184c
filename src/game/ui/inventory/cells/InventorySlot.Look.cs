/*
 * Turns the state of a cell into what is seen. Setup calls ShowItem or ShowNothing, while dragging
 * and putting back go through GetImageColor, which also changes the parts around the picture. The
 * result depends on _drag, set by the pointer code, and on whether the item was seen. The small
 * static helpers accept null, so a cell may lack most of its labels and marks.
 */
namespace Zelk;

public partial class InventorySlot
{
    [NonSerialized]
    bool _isHighlighted;

    /// <summary>The picture's colour now; everything around the picture follows.</summary>
    public Color GetImageColor()
    {
        // Being dragged outranks having been seen. A single piece leaves the cell looking empty,
        // while a stack of 3 keeps its panel and only the picture turns grey.
        if (_drag)
        {
            SetShown(Seen, false);
            if (_itemPanel != null && _item is { Count: <= 1 })
                LeaveCellEmpty();
            return TransparentColor;
        }
        // A memo answers for itself; another item is seen when it has the key. An empty cell
        // counts as unseen.
        var seen = _item is Memo memo ? memo.HasMarkReadOrUse() : _item?.HasKey(GameConstants.KEY_MEMO_SEEN) == true;
        SetShown(Seen, seen);
        if (seen)
            return SeenColor;
        SetActive(_itemPanel, true);
        return Color.White;
    }

    public void SetCost(int cost)
    {
        if (CostText == null)
            return;
        // Without a separate label for the currency, price and currency are formatted into one
        // text.
        if (!_tradeSlot || Cost == null)
        {
            CostText.Text = Game.Format(Localization.Localize("bartermenu.currency"), cost);
            return;
        }
        CostText.Text = $"{cost}";
        Cost.Text = Localization.Localize("bartermenu.ruble");
    }

    /// <summary>The look of the chosen cell in a list.</summary>
    public void SetSelectedState(bool isSelected)
    {
        SetActive(ShiftModeButton, isSelected);
        if (Background != null && !disableSelection)
        {
            Background.SetActive(isSelected);
            SetActive(_backgroundNormal, !isSelected);
        }
        // The button takes room from the caption.
        if (CaptionText != null && !(isSelected && DeviceMetrics.IsDevicePhone))
            CaptionText.Rect.Size = isSelected ? new(267, 30) : new(365, 30);
        // OnClick reads this: a click on a highlighted cell asks for deselection instead of
        // selecting it again.
        _isHighlighted = isSelected;
    }

    /// <summary>Shows that the item on its way fits here.</summary>
    public void DoHighlight(bool visible)
    {
        if (Highlight == null)
            return;
        // The hint for what belongs here is shown only in an empty cell, so that it does not cover
        // an item.
        SetShown(_itemType, _item is null);
        Highlight.Enabled = visible;
    }

    public void ActivateElements() => SetElements(true);

    public void DeactivateElements() => SetElements(false);

    /// <summary>
    /// Called from OnStart, so the button stays hidden until SetSelectedState(true) shows it.
    /// </summary>
    public void SyncShiftModeButtonState() => SetActive(ShiftModeButton, false);

    static void SetShown(Component? part, bool shown)
    {
        if (part != null)
            part.Enabled = shown;
    }

    static void SetActive(SceneObject? part, bool active)
    {
        if (part != null)
            part.SetActive(active);
    }

    static void SetText(Label? label, string text)
    {
        if (label != null)
            label.Text = text;
    }

    void ShowItem(Item item)
    {
        var proto = item.Prototype;
        Image.Enabled = true;
        Image.Sprite = proto == null ? null : PictureOf(proto);
        // A count is written only from 2 upwards; a single piece clears what an earlier stack left
        // there.
        SetText(CountText, item.Count > 1 ? $"x<b>{item.Count}</b>" : "");
        SetText(CaptionText, proto == null ? "" : proto.Caption);
        SetText(WeightText, Game.Format(Localization.Localize("playerinfo.pocket_weight_right"), Game.GramsToKg(item.TotalWeight)));
        // Goes through GetImageColor instead of plain white, so that setting up the same item
        // again during a drag keeps the look of the drag.
        Image.Color = GetImageColor();
    }

    void ShowNothing()
    {
        SetShown(Seen, false);
        Image.Enabled = false;
        Image.Sprite = null;
        SetText(CountText, "");
        SetText(CaptionText, "");
    }

    /// <summary>Some clothes look another way when they are worn.</summary>
    Sprite? PictureOf(ItemProto proto)
    {
        // The location decides, not the item: the same cap shows its ordinary icon in the bag and
        // may show another in the cap cell.
        var worn = Location is LocationType.RucksackItem or LocationType.CapItem or LocationType.ArmorItem or LocationType.MaskItem;
        // Clothes without a valid EquipIcon fall back to the ordinary icon.
        return worn && proto is UniformProto uniform && uniform.EquipIcon.IsValid() ? uniform.EquipIcon.Get() : proto.Icon.Get();
    }

    /// <summary>The only piece is on its way.</summary>
    void LeaveCellEmpty()
    {
        // The item itself stays in the cell. PutBack turns the texts on again and asks for the
        // colour anew once the drag is over.
        SetActive(_itemPanel, false);
        SetActive(ShiftModeButton, false);
        SetActive(Background, false);
        SetActive(_backgroundNormal, true);
        SetTexts(false);
    }

    void SetTexts(bool shown)
    {
        // Switches the labels themselves, whereas SetElements switches their scene objects. The
        // two are independent, so undoing one does not undo the other.
        SetShown(WeightText, shown);
        SetShown(CaptionText, shown);
        SetShown(CostText, shown);
        SetShown(Cost, shown);
    }

    void SetElements(bool active)
    {
        // Includes the picture, unlike SetTexts; parts that the cell lacks are skipped.
        foreach (var part in (ReadOnlySpan<Component?>)[CountText, CostText, CaptionText, Cost, WeightText, Image])
            if (part != null)
                part.SceneObject.SetActive(active);
    }
}
