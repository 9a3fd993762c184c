namespace Zelk;

// The cell that a gamepad is at. It walks here as to any other control, and a selected control is a selected cell.
public partial class InventorySlot : ISelect, IDeselect
{
    const string SelectionTemplate = "UI/Prefabs/Selection";

    /// <summary>Whoever only passes by wants to see the cells around.</summary>
    const double SecondsToInfo = 0.6;

    static InventorySlot? _lastSelected;

    /// <summary>The item is being told about beside the cell.</summary>
    bool _showInfo;

    [NonSerialized]
    bool _isSelected;

    /// <summary>The frame around it; none without a gamepad.</summary>
    [NonSerialized]
    SceneObject? _selection;

    [NonSerialized]
    double restsUntil;

    /// <summary>The cell that was selected last.</summary>
    public static InventorySlot? GetLastSelected() => _lastSelected == null ? null : _lastSelected;

    public bool IsSelected() => _isSelected;

    public void Select()
    {
        // Without a gamepad nobody sees what is selected, and marks for it would puzzle.
        if (PadSelection.IsUsed)
            Game.World.HUD.HighlightSlotForItem(this);
        _isSelected = true;
        _lastSelected = this;
        if (!PadSelection.IsUsed)
            return;
        Ui.Selected = SceneObject;
        Ui.ShowsSelection = true;
    }

    public void Deselect() => _isSelected = false;

    void ISelect.OnSelect(UiEvent e)
    {
        if (!PadSelection.IsUsed)
            return;
        if (!_isSelected)
            Select();
        restsUntil = Time.RealNow + SecondsToInfo;
    }

    void IDeselect.OnDeselect(UiEvent e)
    {
        if (!_isSelected)
            return;
        Deselect();
        HideInfo();
        Game.World.HUD.StopHighlightSlot();
    }

    public void OnItemSelected()
    {
        if (ItemSelectionRequest is { } inList)
            inList(this);
        else
            Game.World.HUD.InHand.Ask(this);
    }

    public void RequestDeselection() => ItemUnselectionRequest?.Invoke(this);

    /// <summary>Tells about the item while the pointer is over it. Fingers ask by a tap.</summary>
    public void ShowInfo()
    {
        if (TouchPlay.IsUsed && !PadSelection.IsUsed)
            return;
        _showInfo = true;
        InvalidateInfo();
    }

    public void HideInfo()
    {
        if (!_showInfo)
            return;
        _showInfo = false;
        Game.World.HUD.HideItemSlotInfo();
    }

    public void InvalidateItemSlotInfo() => InvalidateInfo();

    public void InvalidateInfo()
    {
        if (_showInfo)
            Game.World.HUD.ShowItemSlotInfo(this, 0, 0, 0);
    }

    protected override void OnStep()
    {
        if (_selection == null)
            return;
        // In the menu the stick goes from line to line.
        if (Get<Selectable>().Exists(out var control))
            control.OnlyLinks = _menu;
        if (!_isSelected)
        {
            if (_menu)
                OnMouseUp(false);
            HideInfo();
        }
        else if (!_showInfo && Time.RealNow >= restsUntil)
            ShowInfo();
        if (!disableSelection && _selection.Active != _isSelected)
            _selection.SetActive(_isSelected);
    }

    void MakeSelection()
    {
        if (InputManager.InputType == InputType.KeyMouse)
            return;
        var template = ResourceManager.Load<Template>(SelectionTemplate, ResourceManager.EXT_TEMPLATE);
        if (template == null)
            return;
        _selection = template.Instantiate(SceneObject);
        _selection.SiblingIndex = 0;
        _selection.SetActive(false);
    }
}
