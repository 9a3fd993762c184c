namespace Zelk;

/// <summary>Two labels of which one is made for Chinese.</summary>
public sealed class LocalizationTextSelector : Component
{
    Label? _text = null;
    Label? _textZh = null;

    /// <summary>The one that is shown.</summary>
    [field: NonSerialized]
    public Label? Text { get; private set; }

    protected override void OnEnable()
    {
        var chinese = Localization.GetDetectLanguage() == "zh";
        Text = chinese ? _textZh : _text;
        if (_text != null)
            _text.SceneObject.SetActive(!chinese);
        if (_textZh != null)
            _textZh.SceneObject.SetActive(chinese);
    }
}
