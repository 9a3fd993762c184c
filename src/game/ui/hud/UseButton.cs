/*
 * Tracks a press on one button whose icon and readiness follow the kind of target. SetTargetType
 * swaps the icon and fades the button in or out, while pointer events and direct calls share Press
 * and Release. While the button is interactable, listeners hear OnPress with true, then either
 * OnPress with false on release or OnCancel when the pointer leaves.
 */
namespace Zelk;

/// <summary>The button that does the obvious with what the player faces, and says what that is. A gamepad presses it too.</summary>
public sealed class UseButton : Component, IPointerDown, IPointerUp, IPointerLeave
{
    const float FadeSeconds = 1;

    Picture? _icon;
    UiGroup? _canvasGroup;
    Picture? _mainImage;
    Sprite? _normalSprite;
    Sprite? _pressedSprite;
    TargetSpriteBinding[] _typeBinding = [];

    [NonSerialized]
    bool _interactable = true;

    /// <summary>
    /// NotInited differs from None, so a first call with None still fades the button out.
    /// </summary>
    [NonSerialized]
    TargetType _currentType = TargetType.NotInited;

    /// <summary>A press began here and has not ended.</summary>
    [NonSerialized]
    bool _wasDown;

    public enum TargetType
    {
        Use,
        Speak,
        Move,
        Attack,
        None,
        NotInited,
    }

    /// <summary>Told whether the button is held.</summary>
    public EventList<bool> OnPress { get; } = new();

    /// <summary>The press has left the button.</summary>
    public EventList OnCancel { get; } = new();

    public TargetType Type => _currentType;

    public bool IsDown => _wasDown;

    public void SetTargetType(TargetType type)
    {
        // Raised on each call with Use, even when the type was Use already.
        if (type == TargetType.Use)
            Game.World.TutorialController.HandleEvent(TutorialEvent.UseButtonActivated);
        var sprite = Array.Find(_typeBinding, x => x.type == type)?.sprite;
        if (type == TargetType.None)
        {
            if (_currentType != TargetType.None)
                Fade(0);
        }
        else if (sprite != null)
        {
            if (_currentType == TargetType.None)
                Fade(1);
            _interactable = true;
            if (_icon != null)
                _icon.Sprite = sprite;
        }
        _currentType = type;
    }

    public void OnPointerDown(PointerEvent e) => Press();

    public void OnPointerUp(PointerEvent e) => Release();

    public void OnPointerLeave(PointerEvent e)
    {
        // Raised before _wasDown is cleared, so listeners still see IsDown as true. Clearing it
        // then silences the later release: down, leave, up gives OnPress(true) and OnCancel, but
        // no OnPress(false).
        if (_interactable && _wasDown)
            OnCancel.Raise();
        _wasDown = false;
        ShowFace(_normalSprite);
    }

    public void Press()
    {
        if (!_interactable)
            return;
        _wasDown = true;
        ShowFace(_pressedSprite);
        OnPress.Raise(true);
    }

    public void Release()
    {
        ShowFace(_normalSprite);
        // Worked out before _wasDown is cleared, and raised after, so listeners find IsDown
        // already false.
        var ends = _interactable && _wasDown;
        _wasDown = false;
        if (ends)
            OnPress.Raise(false);
    }

    void Fade(float alpha)
    {
        // Takes effect at once, while the picture takes FadeSeconds to follow, so a button that is
        // fading out already refuses presses.
        _interactable = alpha > 0;
        if (_canvasGroup != null)
            _canvasGroup.AlphaTo(alpha, FadeSeconds);
    }

    void ShowFace(Sprite? face)
    {
        if (_mainImage != null && face != null)
            _mainImage.Sprite = face;
    }

    public sealed class TargetSpriteBinding
    {
        public TargetType type;
        public Sprite? sprite;
    }
}
