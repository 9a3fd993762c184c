namespace Zelk;

/// <summary>A value between two others, on the slider beside it.</summary>
public abstract class SettingRange : SettingControl
{
    /// <summary>What one full unit of the multiplied slider adds.</summary>
    protected int _range = 1;

    protected int _minValue;

    /// <summary>Units of the slider for the whole range.</summary>
    protected int _multiplier = 1;

    protected abstract float Value { get; set; }

    public override void Apply()
    {
        var value = (Get<Slider>()!.Value * _range / _multiplier) + _minValue;
        if (Maths.Near(value, Value))
            return;
        Value = value;
        Dirty();
    }

    protected override void OnCreate() => Get<Slider>()!.OnChanged.Add(_ => Apply(), this);

    protected override void OnEnable() => Get<Slider>()!.SetSilently((Value - _minValue) * _multiplier / _range);
}
