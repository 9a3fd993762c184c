namespace Zelk;

// The cell that a gamepad is at.
public partial class InventorySlot
{
    const string SelectionTemplate = "UI/Prefabs/Selection";

    static InventorySlot? _lastSelected;

    /// <summary>The item is being told about beside the cell.</summary>
    bool _showInfo;

    [NonSerialized]
    bool _isSelected;

    /// <summary>The frame around it; none without a gamepad.</summary>
    [NonSerialized]
    SceneObject? _selection;

    /// <summary>The cell that was selected last.</summary>
    public static InventorySlot? GetLastSelected() => _lastSelected == null ? null : _lastSelected;

    public bool IsSelected() => _isSelected;

    public void Select()
    {
        Game.World.HUD.HighlightSlotForItem(this);
        _isSelected = true;
        _lastSelected = this;
    }

    public void Deselect() => _isSelected = false;

    public void OnItemSelected() => ItemSelectionRequest?.Invoke(this);

    public void RequestDeselection() => ItemUnselectionRequest?.Invoke(this);

    /// <summary>Tells about the item while the pointer is over it.</summary>
    public void ShowInfo()
    {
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
        if (!_isSelected)
        {
            if (_menu)
                OnMouseUp(false);
            HideInfo();
        }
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
