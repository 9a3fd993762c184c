namespace Zelk;

/// <summary>A lamp on a filter button, lit while the filter is on.</summary>
public sealed class SortButton : Component
{
    Graphic _image = null!;

    [NonSerialized]
    bool _isEnabled;

    public void WenPressed() => Set(!_isEnabled);

    public void ResetToDefault() => Set(false);

    protected override void OnStart() => ResetToDefault();

    /// <summary>The list forgets its filters with the screen.</summary>
    protected override void OnDisable() => ResetToDefault();

    void Set(bool enabled)
    {
        _isEnabled = enabled;
        _image.Color = enabled ? Color.White : Color.Black;
    }
}
