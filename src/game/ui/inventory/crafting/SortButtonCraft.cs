namespace Zelk;

/// <summary>A filter button of the recipes, bright while its filter is on.</summary>
public sealed class SortButtonCraft : Component
{
    const float ACTIVE_ALPHA = 1;
    const float DISABLED_ALPHA = 0.5f;

    Graphic _image = null!;

    [NonSerialized]
    bool _isActive;

    public static void SetImageAlpha(Graphic image, float alpha) => image.Color = image.Color with { A = alpha };

    public void WhenPressed()
    {
        _isActive = !_isActive;
        SetImageAlpha(_image, _isActive ? ACTIVE_ALPHA : DISABLED_ALPHA);
    }

    public void ResetToDefault()
    {
        _isActive = false;
        SetImageAlpha(_image, DISABLED_ALPHA);
    }

    /// <summary>The list forgets its filters too when it opens again.</summary>
    protected override void OnEnable() => ResetToDefault();
}
