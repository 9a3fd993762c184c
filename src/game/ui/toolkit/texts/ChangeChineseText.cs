namespace Zelk;

/// <summary>Another look for a text whose signs are denser. For windows of add-ons.</summary>
public sealed class ChangeChineseText : Component
{
    Label _text = null!;
    bool _changeColor = true;
    Color _color = Color.White;
    bool _changeSize = true;
    int _size;
    bool _changeStyle = true;
    bool _bold;

    protected override void OnStart()
    {
        if (Localization.GetDetectLanguage() != "zh")
            return;
        if (_changeColor)
            _text.Color = _color;
        if (_changeSize && _size != 0)
            _text.FontSize = _size;
        if (_changeStyle)
            _text.Bold = _bold;
    }
}
