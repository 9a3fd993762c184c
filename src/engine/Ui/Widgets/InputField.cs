namespace Zelk.Engine;

/// <summary>One line of text to type. A press or <see cref="Activate"/> begins, Return or leaving the field ends.</summary>
public partial class InputField : Selectable, IDrag, ISubmit
{
    readonly TextEdit edit = new();
    readonly Queue<KeyStroke> strokes = new();
    string text = "";
    [NonSerialized]
    string textBefore = "";
    [NonSerialized]
    long typingSince;

    /// <summary>Setting another text tells the listeners; see <see cref="SetSilently"/>.</summary>
    public string Text
    {
        get => text;
        set => Set(value ?? "", silently: false);
    }

    /// <summary>The most characters that can be typed; 0 for any number.</summary>
    public int Limit { get; set; }

    public bool DigitsOnly { get; set; }

    /// <summary>Shows the text.</summary>
    public Label? Line { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public Label? Hint { get; set; }

    public EventList<string> OnChanged { get; set; } = new();

    /// <summary>Told the text when the typing ends, however it ends.</summary>
    public EventList<string> OnEnd { get; set; } = new();

    [field: NonSerialized]
    public bool IsTyping { get; private set; }

    /// <summary>The end of the selection that stays; the other is the caret.</summary>
    public int SelectionStart
    {
        get => edit.Anchor;
        set => edit.Select(value, edit.Caret);
    }

    public int Caret
    {
        get => edit.Caret;
        set => edit.Select(edit.Anchor, value);
    }

    public void SetSilently(string value) => Set(value, silently: true);

    public void SelectAll() => edit.Select(0, text.Length);

    public void MoveToEnd() => edit.Move(text.Length, keepAnchor: false);

    /// <summary>Selects the field and begins to type at the text's end.</summary>
    public void Activate()
    {
        if (!IsActive || !Interactable)
            return;
        Select();
        if (IsTyping)
            return;
        IsTyping = true;
        typingSince = Time.Frame;
        textBefore = text;
        MoveToEnd();
        Refresh();
    }

    public void Deactivate()
    {
        if (!IsTyping)
            return;
        IsTyping = false;
        edit.Move(edit.Caret, keepAnchor: false);
        ShowText();
        Refresh();
        OnEnd.Raise(text);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button != 0)
            return;
        Activate();
        if (IsTyping)
            edit.Move(PlaceAt(e.Position), keepAnchor: Input.Held(KeyCode.LeftShift) || Input.Held(KeyCode.RightShift));
        ShowCaret();
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Button != 0 || !IsTyping)
            return;
        edit.Move(PlaceAt(e.Position), keepAnchor: true);
        ShowCaret();
    }

    public void OnSubmit(UiEvent e) => Activate();

    public override void OnDeselect(UiEvent e)
    {
        Deactivate();
        base.OnDeselect(e);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        edit.Set(text);
        ShowText();
    }

    protected internal override void OnDisable()
    {
        Deactivate();
        base.OnDisable();
    }

    protected override FrameState FindState() => IsTyping && Interactable ? FrameState.Selected : base.FindState();

    void Set(string value, bool silently)
    {
        if (text == value)
            return;
        text = value;
        edit.Set(value);
        ShowText();
        if (!silently && SceneObject is { InScene: true })
            OnChanged.Raise(text);
    }
}
