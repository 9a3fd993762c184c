namespace Zelk;

/// <summary>A still, soft picture of the world behind a window.</summary>
public sealed partial class PlayerHUD
{
    Graphic? _blurImage;

    public bool IsBlurEnabled => _blurImage != null && _blurImage.Enabled;

    /// <param name="onBlurClick">Runs when the player clicks beside the window.</param>
    /// <param name="isChangePlayerUI">Hides the interface of play meanwhile.</param>
    public void SetBlur(bool enabled, Action? onBlurClick, bool isChangePlayerUI)
    {
        if (_blurImage == null || _blurImage.Enabled == enabled)
            return;
        _blurImage.Enabled = enabled;
        if (_whoopCanvas != null)
            _whoopCanvas.Enabled = !enabled;
        if (isChangePlayerUI)
            SetPlayerUIEnabled(!enabled, true, false);
    }
}
