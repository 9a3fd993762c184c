namespace Zelk.SaveLoad;

/// <summary>One slot on the screen: what it holds, and a button that saves into it or loads it.</summary>
public sealed partial class SaveSlotHUD : Component
{
    const int SURVIVE_SLOT_ID = CircleSavesController.SurviveSlot;

    /// <summary>Saves or loads.</summary>
    Button _slotButton = null!;

    /// <summary>There while the slot is not selected.</summary>
    SceneObject _selectButton = null!;

    SceneObject _mainContent = null!;
    SceneObject _trashButton = null!;

    [NonSerialized]
    int _slotId;

    [NonSerialized]
    SlotMode _mode = SlotMode.Load;

    [NonSerialized]
    bool _selected;

    [NonSerialized]
    bool _isEmpty = true;

    public enum SlotMode
    {
        Save,
        Load,
    }

    public EventList OnChanged { get; set; } = new();

    /// <summary>Shown even when it is empty.</summary>
    [field: NonSerialized]
    public bool ShowForce { get; set; }

    /// <summary>When the slot was written; the smallest date for an empty one.</summary>
    [field: NonSerialized]
    public DateTime ModifiedTime { get; private set; }

    public bool IsEmpty => _isEmpty;

    public int GetSlotID => _slotId;

    /// <summary>Players save into it themselves.</summary>
    public bool IsEditable => _slotId >= 0;

    public string Path => SaveGameLogic.GetSaveGamePath(_slotId) + SaveGameLogic.ArchiveExtension;

    [field: NonSerialized]
    public event Action<SaveSlotHUD> onSelected = _ => { };

    [field: NonSerialized]
    public event Action onRemoved = () => { };

    public void SetSlotID(int slotId) => _slotId = slotId;

    public void SetMode(SlotMode mode) => _mode = mode;

    /// <summary>Hides what the player has no use for.</summary>
    public void Invalidate() => SceneObject.SetActive(ShowForce || (!IsEmpty && (_mode == SlotMode.Load || IsEditable)));

    public void HandleClick()
    {
        if (_selected)
            DeSelect();
        else
            Select();
    }

    public void Select()
    {
        var byPad = Ui.Selected == _selectButton;
        // There is nothing to look at first.
        if (byPad && PadSelection.IsUsed && IsEmpty && _mode == SlotMode.Save)
        {
            Do();
            return;
        }
        _trashButton.SetActive(!IsEmpty);
        _selectButton.SetActive(false);
        _slotButton.SceneObject.SetActive(true);
        if (byPad)
            _slotButton.Select();
        onSelected(this);
        _selected = true;
        if (!SceneObject.GetInParents<ScrollView>().Exists(out var list) || !RectNode.Of(_slotButton.SceneObject).Exists(out var button))
            return;
        // It has only now been given a place.
        RectNode.Of(SceneObject)!.RebuildLayout();
        list.BringIntoView(button);
    }

    public void DeSelect()
    {
        _trashButton.SetActive(false);
        _selectButton.SetActive(true);
        if (!IsEmpty)
            _slotButton.SceneObject.SetActive(false);
        _selected = false;
    }

    /// <summary>What the slot's button says.</summary>
    public void Do()
    {
        if (_mode == SlotMode.Save)
            MakeLocalGameSave();
        else
            Game.World.HUD.LoadGame(_slotId);
    }

    public void MakeLocalGameSave()
    {
        Game.World.HUD.SaveGame(_slotId);
        Refresh();
    }

    /// <summary>A lost save does not come back, so a single click is not enough.</summary>
    public void AskToRemove() => Game.World.HUD.m_MsgBox.Show(Localization.Localize("saveload.remove"), RemoveSave, null, Anchor.Top);

    public void RemoveSave()
    {
        SaveGameLogic.RemoveSave(_slotId);
        Refresh();
        onRemoved();
    }

    /// <summary>For add-ons that keep copies elsewhere, which hear of it by <see cref="OnChanged"/>.</summary>
    public void RemoveFromCloud()
    {
        SaveGameLogic.RemoveSave(_slotId);
        OnChanged.Raise();
        Refresh();
        onRemoved();
    }

    protected override void OnDestroy() => CleanUp();

    /// <summary>A save closes the menu, and with it the list that this widget was in.</summary>
    void Refresh()
    {
        if (!IsActive)
            return;
        Setup();
        Invalidate();
    }
}
