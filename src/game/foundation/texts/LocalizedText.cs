namespace Zelk;

/// <summary>Shows the text of one key in the label beside it.</summary>
public sealed class LocalizedText : Component, ILocalizedText
{
    string _locText = "";

    public string LocalizationID => _locText;

    public string Text
    {
        set
        {
            _locText = value;
            UpdateText();
        }
    }

    public void UpdateText()
    {
        var label = SceneObject.Get<Label>();
        if (label == null)
            return;
        var text = PlayText.Localize(_locText);
        label.Text = ChineseText.Is ? ChineseText.Plain(text, label) : text;
    }

    /// <summary>Before the first picture, which may come before the start.</summary>
    protected override void OnCreate() => UpdateText();

    protected override void OnStart() => UpdateText();

    /// <summary>The player may have changed from the mouse to the screen meanwhile.</summary>
    protected override void OnEnable()
    {
        if (PlayText.HasOthers(_locText))
            UpdateText();
    }
}
