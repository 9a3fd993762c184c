namespace Zelk;

/// <summary>A setting that is on or off, on the switch beside it.</summary>
public abstract class SettingToggle : SettingControl
{
    protected abstract bool Value { get; set; }

    protected virtual Toggle Switch => Get<Toggle>()!;

    public override void Apply()
    {
        if (Switch.IsOn == Value)
            return;
        Value = Switch.IsOn;
        Dirty();
    }

    protected override void OnCreate() => Switch.OnChanged.Add(_ => Apply(), this);

    protected override void OnEnable() => Switch.SetSilently(Value);
}
