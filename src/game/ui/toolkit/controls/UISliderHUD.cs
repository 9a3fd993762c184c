using System.Globalization;

namespace Zelk;

/// <summary>The sound of a slider, and its value in a text beside it.</summary>
public sealed class UISliderHUD : Component, ISelect
{
    Label? _valueText;
    string _textFormat = "{0}%";
    SliderType type;
    int _offset;

    [NonSerialized]
    Slider _slider = null!;

    public enum SliderType
    {
        Type1,
    }

    PlayerHUD.SliderSound Sounds => WidgetSounds.TryGetHud(out var hud) ? hud.GetSliderSound((int)type) : default;

    public void ApplyText()
    {
        if (_valueText != null)
            _valueText.Text = string.Format(CultureInfo.InvariantCulture, _textFormat, (int)MathF.Round((_slider.Relative * 100) + _offset));
    }

    public void OnSliderValueChange(float value)
    {
        WidgetSounds.Play(Sounds.change);
        ApplyText();
    }

    public void OnSelect(UiEvent e)
    {
        if (PadSelection.IsMoving)
            WidgetSounds.Play(Sounds.select);
    }

    protected override void OnStart()
    {
        _slider = Get<Slider>()!;
        _slider.OnChanged.Add(OnSliderValueChange);
        ApplyText();
    }

    // What the slider stands for may have changed while nobody looked.
    protected override void OnEnable()
    {
        if (_slider != null)
            ApplyText();
    }
}
