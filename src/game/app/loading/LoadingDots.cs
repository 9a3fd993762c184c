namespace Zelk;

/// <summary>Lets the dots after a caption light up one by one.</summary>
public sealed class LoadingDots : Component
{
    const string Dots = "...";
    const int FramesPerDot = 30;

    // Those that are not lit yet keep their room.
    static readonly string[] _lit = [".<color=#000000>..</color>", "..<color=#000000>.</color>", Dots];

    LocalizedText _text = null!;

    [NonSerialized]
    Label _uiText = null!;

    /// <summary>Frames in which the caption was seen.</summary>
    [NonSerialized]
    int index;

    [NonSerialized]
    string caption = "";

    protected override void OnStart()
    {
        _uiText = SceneObject.Get<Label>()!;
        if (_text == null)
            _text = SceneObject.Get<LocalizedText>()!;
    }

    protected override void OnStep()
    {
        if (!_uiText.Enabled)
            return;
        index++;
        // Somebody else may have written the caption anew.
        if (index % FramesPerDot != 0 && _uiText.Text == caption)
            return;
        var (dots, key) = (_lit[index / FramesPerDot % _lit.Length], _text.LocalizationID);
        _text.UpdateText();
        _uiText.Text = caption = Localization.Localize(key) == key ? dots : _uiText.Text.Replace(Dots, dots, StringComparison.Ordinal);
    }
}
