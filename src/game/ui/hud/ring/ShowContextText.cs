namespace Zelk;

/// <summary>Shows an entry's caption while the entry is highlighted. The entries of a ring may share one place for it.</summary>
public sealed class ShowContextText : RingEntryText
{
    /// <summary>What lies behind the caption.</summary>
    Graphic? _circle;

    /// <summary>The key of the caption.</summary>
    string _textData = "";

    public void SetActivated(bool activated)
    {
        Light(activated);
        if (_text != null)
            _text.Enabled = activated;
        if (_circle != null)
            _circle.Enabled = activated;
        if (activated)
            WriteCaption();
    }

    public void SetTextData(string text, bool updateTextField)
    {
        _textData = text;
        if (updateTextField)
            WriteCaption();
    }

    public override void OnPointerEnter(PointerEvent e) => SetActivated(true);

    public override void OnPointerLeave(PointerEvent e) => SetActivated(false);

    void WriteCaption()
    {
        if (_text != null)
            _text.Text = Localization.Localize(_textData);
    }
}
