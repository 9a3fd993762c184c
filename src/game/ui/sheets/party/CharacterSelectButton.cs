/*
 * Ties one portrait to the choice that a screen shares: a click copies the portrait's character
 * into the selected storage. While enabled, the button listens to both storages, and a change in
 * either leads to the same check, which compares the two characters and draws the result. A
 * dimming portrait that turns out to be selected also scrolls its row to itself.
 */
namespace Zelk;

/// <summary>A portrait that chooses whom the views of a screen show.</summary>
public sealed class CharacterSelectButton : Component
{
    const float OtherAlpha = 0.5f;

    /// <summary>Without one it is that of the screen around the button.</summary>
    CharacterComponetStorage? _selectedStorage;
    CharacterComponetStorage _storage = null!;
    Picture? _icon;
    Picture? _normal;
    Picture? _select;

    /// <summary>Shows one of two pictures in place of a dimmed icon.</summary>
    bool _isCharcontent;

    ScrollView? _scroll;
    RectNode? _content;

    [NonSerialized]
    IDisposable? _selectedSubscription;

    [NonSerialized]
    IDisposable? _characterSubscription;

    public void Select()
    {
        if (_selectedStorage != null)
            _selectedStorage.CharacterComponent.Set(_storage.CharacterComponent.Value);
    }

    public void HandleCharacterChanged(CharacterComponent? character) => CheckHintState();

    public void CheckHintState()
    {
        // Both storages must hold the very same object; without a selected storage the portrait
        // counts as not chosen.
        var selected = _selectedStorage != null && ReferenceEquals(_selectedStorage.CharacterComponent.Value, _storage.CharacterComponent.Value);
        if (_isCharcontent)
        {
            if (_select != null)
                _select.Enabled = selected;
            if (_normal != null)
                _normal.Enabled = !selected;
            return;
        }
        if (_icon != null)
            _icon.Color = _icon.Color.WithAlpha(selected ? 1 : OtherAlpha);
        if (selected)
            ScrollHere();
    }

    protected override void OnEnable()
    {
        Forget();
        // The search starts at the parent, so a storage on the button's own object is not taken
        // for the screen's.
        if (_selectedStorage == null && SceneObject.Parent.Exists(out var around))
            _selectedStorage = around.GetInParents<CharacterComponetStorage>();
        if (_selectedStorage != null)
            _selectedSubscription = _selectedStorage.CharacterComponent.Subscribe(HandleCharacterChanged);
        _characterSubscription = _storage.CharacterComponent.Subscribe(HandleCharacterChanged);
        CheckHintState();
    }

    protected override void OnDisable() => Forget();

    void Forget()
    {
        _selectedSubscription?.Dispose();
        _characterSubscription?.Dispose();
        (_selectedSubscription, _characterSubscription) = (null, null);
    }

    void ScrollHere()
    {
        if (_content == null || _scroll == null || _scroll.ViewPort == null)
            return;
        var (x, content, view) = (SceneObject.LocalPosition.X, _content.Size.X, _scroll.ViewPort.Size.X);
        // If the rest of the row from here on fits the view, the row's end meets the view's end;
        // otherwise the portrait is centred. With content 1000, view 400 and a portrait 100 wide,
        // x = 700 gives 1000 - 400 = 600, and x = 300 gives 300 - 150 = 150.
        var to = view >= content - x ? content - view : x - ((view - (RectNode.Of(SceneObject).Exists(out var own) ? own.Size.X : 0)) / 2);
        _content.AnchoredPosition = _content.AnchoredPosition with { X = -to };
    }
}
