namespace Zelk;

/// <summary>Marks one of the recipes in a list by the colour of its name, and scrolls there. For add-ons with a list that is not walked: here a gamepad goes to the recipes themselves.</summary>
public sealed class ConsoleToggleSelector : Component
{
    static readonly Color Selected = Color.White;
    static readonly Color Deselected = new(0.5f, 0.82f, 0.22f);

    [NonSerialized]
    readonly List<Toggle> _buttons = [];

    [NonSerialized]
    int _selectedIdx;

    public void AddButon(Toggle toggle) => _buttons.Add(toggle);

    public void Clear()
    {
        _buttons.Clear();
        _selectedIdx = 0;
    }

    public void InvalidateSelection()
    {
        _buttons.Clear();
        foreach (var entry in SceneObject.GetAllInChildren<CraftItemBtnHUD>())
            if (entry.Get<Toggle>().Exists(out var toggle))
                _buttons.Add(toggle);
        foreach (var button in _buttons)
            Tint(button, Deselected);
        if (_buttons.Count == 0)
            return;
        if (_selectedIdx >= _buttons.Count)
            _selectedIdx = 0;
        Tint(_buttons[_selectedIdx], Selected);
        Select(_selectedIdx);
    }

    public void Select(int i)
    {
        var row = _buttons[i].Get<RectNode>()!;
        if (Get<ScrollView>().Exists(out var list) && !list.Shows(row))
            list.BringToTop(row);
    }

    protected override void OnEnable()
    {
        _selectedIdx = 0;
        InvalidateSelection();
    }

    protected override void OnDisable() => Clear();

    static void Tint(Toggle button, Color color)
    {
        if (button.SceneObject.GetInChildren<Label>().Exists(out var text))
            text.Color = color;
    }
}
