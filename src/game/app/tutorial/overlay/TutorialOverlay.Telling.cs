namespace Zelk;

/// <summary>What a popup says, one text after the other.</summary>
public sealed partial class TutorialOverlay
{
    const float FadeSeconds = 0.3f;
    const float PauseSeconds = 0.5f;
    const double ReadingSeconds = 0.5;

    Label _descriptionText = null!;

    /// <summary>The plate under the text, which fades with it.</summary>
    UiGroup _description = null!;

    /// <summary>Below what explains one thing: what leads on, and how much more there is.</summary>
    SceneObject? _next;

    Label? _goOn;
    Label? _count;

    /// <summary>Where the plate lies while something is explained, and while all is seen.</summary>
    RectNode _textPlace = null!;
    RectNode _largeTextPlace = null!;

    RectNode _messagePlace = null!;

    [NonSerialized]
    string _defaultMessage = "";

    /// <summary>Clicks wait until this is over.</summary>
    [NonSerialized]
    TweenSequence? _animSequence;

    /// <summary>Still runs when clicks are taken again.</summary>
    [NonSerialized]
    TweenSequence? lastText;

    /// <summary>All of the text is there.</summary>
    [NonSerialized]
    bool isTold;

    /// <summary>When a whole text was first on the screen, and how long it had been there in the last frame.</summary>
    [NonSerialized]
    double? readSince;

    [NonSerialized]
    double readFor;

    static bool LeadsOn =>
        Engine.Input.Down(KeyCode.Space) || Engine.Input.Down(KeyCode.Return) || InputManager.GetKeyDown(InputManager.GamepadAction.A);

    bool TakesClicks => IsShown && _showing is null && _animSequence is null;

    /// <summary>What was pressed earlier was meant for what lay there before, or for a text that nobody has read.</summary>
    public bool CanBeRead => readFor >= ReadingSeconds;

    /// <summary>For a click anywhere.</summary>
    public void HandleClick(UiEvent e)
    {
        if (!TakesClicks || e is not PointerEvent { Button: 0 } click)
            return;
        var element = _selection != null ? null : _elements.FindLast(x => x.HandleClick(click.Position));
        if (_selection != null || element != null)
            Select(element);
    }

    /// <summary>The keys of play do nothing meanwhile.</summary>
    public void CheckKeys()
    {
        // The popup hears a gamepad itself, and only once the button is let go: whatever lies below shall not hear it too.
        if (InputManager.GetKeyDown(InputManager.Action.Close) && !(PadSelection.IsUsed && InputManager.GetKeyDown(InputManager.GamepadAction.B)))
            Hide();
        else if (TakesClicks && CanBeRead && LeadsOn)
            LeadOn();
        CountReading();
    }

    /// <summary>At the end of a frame's work: a press that the next frame hears of came at any time since then.</summary>
    void CountReading()
    {
        readSince = isTold ? readSince ?? Time.RealNow : null;
        readFor = readSince is { } since ? Time.RealNow - since : 0;
    }

    /// <summary>Who cannot point at a thing hears of all, one after the other.</summary>
    void LeadOn()
    {
        if (_selection == null && _elements.Count > 0)
        {
            _currentIdx = 0;
            SelectNext();
        }
        else if (_selection != null)
            Select(null);
    }

    static string Explain(string id) => PlayText.Localize(Texts + id, PadTexts + id);

    /// <summary>Explains one thing. With none, a popup that leads the player goes on to the next, and any other shows all again.</summary>
    public void Select(TutorialElement? element)
    {
        if (_selection != null)
            _selection.Unselect();
        _selection = element;
        if (element == null)
        {
            var isBetween = _currentIdx > 0 && _currentIdx < _elements.Count;
            SetNextText(_autoclose || isBetween ? "" : _defaultMessage);
            return;
        }
        element.Select(StageOf(element));
        foreach (var other in _elements)
            if (other != element)
                other.Hide();
        element.Show();
        SetNextText(Explain(element.Id));
    }

    /// <summary>The player has taken up something else to play with.</summary>
    public void Reword()
    {
        if (_selection != null)
            SetNextText(Explain(_selection.Id));
    }

    RectNode StageOf(TutorialElement element) => _largeTarget != null && element.IsTallerThan(_selectedTarget) ? _largeTarget : _selectedTarget;

    public void SetNextText(string text)
    {
        Log.Detail($"Tutorial: step - {text}");
        lastText?.Stop();
        (isTold, readFor) = (false, 0);
        var isExplaining = _selection != null;
        var isLarge = isExplaining && StageOf(_selection!) == _largeTarget;
        _animSequence = lastText = TweenSequence.Begin(this)
            .Then(() => _description.AlphaTo(0, FadeSeconds))
            .Then(() => ShowText(text, isExplaining, isLarge))
            .Then(() => _description.AlphaTo(text.Length > 0 ? 1 : 0, FadeSeconds).After(PauseSeconds));
        var next = isExplaining ? null : FindNext();
        // The next text may have begun by then, and a click cuts that short.
        lastText.Then(() =>
        {
            isTold = true;
            next?.Invoke();
            _animSequence = null;
        });
    }

    void ShowText(string text, bool isExplaining, bool isLarge)
    {
        _descriptionText.Text = text;
        var place = !isExplaining ? _messagePlace : isLarge ? _largeTextPlace : _textPlace;
        var plate = RectNode.Of(_description.SceneObject)!;
        plate.Size = plate.Size with { X = place.Size.X };
        _description.SceneObject.Position = place.Position;
        if (_next != null)
            _next.SetActive(isExplaining);
        if (_goOn != null)
            _goOn.Text = PlayText.Localize(NextKey);
        // Who picks by hand is led nowhere, and one card alone is no row.
        if (_count != null)
            _count.Text = _currentIdx > 0 && _elements.Count > 1 ? string.Format(Localization.CultureInfo, Localization.Localize(CountKey), _currentIdx, _elements.Count) : "";
    }

    /// <summary>What follows once nothing is explained any more.</summary>
    Action? FindNext()
    {
        if (_currentIdx >= 0 && _currentIdx < _elements.Count)
            return SelectNext;
        var isOver = _currentIdx >= 0 && _autoclose;
        _currentIdx = -1;
        if (isOver)
            return Hide;
        foreach (var element in _elements)
            element.Show();
        return null;
    }

    void SelectNext()
    {
        if (_currentIdx < _elements.Count)
            Select(_elements[_currentIdx]);
        _currentIdx++;
    }
}
