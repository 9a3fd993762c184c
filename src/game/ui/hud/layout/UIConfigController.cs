/*
 * Runs the layout editor for the HUD. StartEdit pauses and blurs the world, leaves the game canvas
 * above the blur and puts the items in play into editing; Exit takes this back. In between, a
 * press selects an item, a drag moves it, and ChangeScale and ChangeEnable act on the selected
 * one. The items write their own preferences at each change, and Exit flushes them. Exit relies on
 * the canvas order and enabled states saved by StartEdit, so the two must be called in pairs.
 */
using System.Globalization;
using System.Numerics;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

/// <summary>Lets players arrange the instruments of play as they like: it lies over them and takes all clicks.</summary>
public sealed class UIConfigController : Component, IPointerDown, IDrag
{
    /// <summary>The instruments lie over the blurred world meanwhile.</summary>
    const int OverBlur = 25;

    SceneObject? _defaultInfo;
    SceneObject? _itemInfo;
    Toggle? _itemEnabled;
    SceneObject? _switchOptionItem;
    LocText? _scaleText;

    /// <summary>Where two overlap, the earlier one is taken.</summary>
    UIConfigItem[] _items = [];

    [NonSerialized]
    UIConfigItem? _selected;

    [NonSerialized]
    Vector2 _downPosition;

    [NonSerialized]
    Vector2 _startPosition;

    [NonSerialized]
    int canvasOrder;

    public EventList OnEnter { get; set; } = new();

    public EventList OnExit { get; set; } = new();

    static PlayerHUD Hud => Game.World.HUD;

    /// <summary>
    /// Evaluated anew at each use. Editing an item can change the active state that IsInPlay tests,
    /// so the loops take a copy with ToArray first.
    /// </summary>
    IEnumerable<UIConfigItem> InPlay => _items.Where(IsInPlay);

    public void StartEdit()
    {
        Hud.SetBlur(true, null, false);
        Game.World.SetPaused(true);
        // The states must be stored before the game canvas is switched on, or Exit would restore
        // the editor's state instead of the player's.
        Hud.GetCanvasesSwitcher.StoreEnabledStateAndSet(false);
        Hud.GetCanvasesSwitcher.SetCanvasesEnabled(CanvasKind.Game, true);
        if (Hud.GetCanvasesSwitcher.GetFirstCanvas(CanvasKind.Game).Exists(out var canvas))
            (canvasOrder, canvas.Order) = (canvas.Order, OverBlur);
        Hud.Enabled = false;
        SceneObject.SetActive(true);
        OnEnter.Raise();
        foreach (var item in InPlay.ToArray())
            item.ToogleEdit(true);
        SetSelected(null, Vector2.Zero);
    }

    public void Exit()
    {
        // Here an item that was switched off really disappears; during editing it only raises its
        // event and stays in view.
        foreach (var item in InPlay.ToArray())
            item.ToogleEdit(false);
        Preferences.Flush();
        Hud.SetBlur(false, null, false);
        Game.World.SetPaused(false);
        if (Hud.GetCanvasesSwitcher.GetFirstCanvas(CanvasKind.Game).Exists(out var canvas))
            canvas.Order = canvasOrder;
        Hud.GetCanvasesSwitcher.RestoreStoredEnabledState();
        OnExit.Raise();
        SceneObject.SetActive(false);
        Hud.Enabled = true;
    }

    public void ResetItems()
    {
        foreach (var item in InPlay.ToArray())
            item.ResetShift();
        // Deselecting also keeps a later drag from starting at the position from before the reset.
        SetSelected(null, Vector2.Zero);
    }

    public void ChangeScale(float delta)
    {
        if (_selected == null)
            return;
        _selected.Scale += delta;
        // Read back from the property because its setter clamps: with a limit of 3, adding 0.1 to
        // 3 still shows "3".
        ShowScale(_selected.Scale.ToString("0.##", CultureInfo.InvariantCulture));
    }

    public void ChangeEnable(bool value)
    {
        if (_selected != null)
            _selected.Enable = value;
    }

    /// <summary>
    /// A press beside all items finds null and so clears the selection.
    /// </summary>
    public void OnPointerDown(PointerEvent e) => SetSelected(FindItem(e.Position), e.Position);

    public void OnDrag(PointerEvent e)
    {
        // The pointer must be over this object itself, so dragging across another control moves
        // nothing.
        if (_selected == null || !IsInPlay(_selected) || e.Entered != SceneObject || !_selected.ParentRect().TryGetLocalPoint(e.Position, out var point))
            return;
        // Counted from the press, not from the last event, so errors don't add up. Pressed at
        // (100, 50) with the item at (10, 0), a pointer at (130, 60) puts it at (40, 10).
        _selected.Position = _startPosition + (point - _downPosition);
    }

    public void SetSelected(UIConfigItem? element, Vector2 point)
    {
        // The old item is released before the new one is marked, so pressing the same item twice
        // leaves it marked.
        if (_selected != null)
            _selected.SetSelected(false);
        _selected = element;
        Show(_switchOptionItem, element != null && element.Switchable);
        Show(_defaultInfo, element == null);
        Show(_itemInfo, element != null);
        if (element == null)
            return;
        element.SetSelected(true);
        // Taken in the parent's space, as in OnDrag; otherwise the difference between the two
        // points would be meaningless.
        element.ParentRect().TryGetLocalPoint(point, out _downPosition);
        _startPosition = element.Position;
        if (_itemEnabled != null)
            _itemEnabled.SetSilently(element.Enable);
        ShowScale(element.Scale.ToString("0.##", CultureInfo.InvariantCulture));
    }

    protected override void OnStep()
    {
        if (InputManager.GetKeyDown(InputManager.Action.Close))
            Exit();
    }

    UIConfigItem? FindItem(Vector2 point) => Array.Find(_items, x => IsInPlay(x) && x.PointIsInside(point));

    void ShowScale(string scale)
    {
        if (_scaleText != null)
            _scaleText.SetTextValues(scale);
    }

    static bool IsInPlay(UIConfigItem item) => item.SceneObject.ActiveInHierarchy || item.EditAlways;

    static void Show(SceneObject? part, bool shown)
    {
        if (part != null)
            part.SetActive(shown);
    }
}
