namespace Zelk;

/// <summary>A still, soft picture of the world behind a window.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>The picture is soft anyway, so it needs few pixels.</summary>
    const int BlurShare = 2;

    static readonly Material BlurMaterial = new("Blur");

    /// <summary>Layers of the interface: a camera that shows no others costs nothing.</summary>
    static readonly int UI_LAYER_MASK = Layers.Mask("UI");

    TextureView? _blurImage;

    [NonSerialized]
    RenderTarget? blurSource;

    [NonSerialized]
    RenderTarget? blurred;

    [NonSerialized]
    Camera? _lastCamera;

    [NonSerialized]
    int _storedCameraMask;

    [NonSerialized]
    ClearMode _storedClearFlags = ClearMode.Sky;

    /// <summary>Holds only the wishes of windows that are open now.</summary>
    [NonSerialized]
    PanelOnClickHandler? _blurEffectClickHandler;

    public bool IsBlurEnabled => _blurImage != null && _blurImage.Enabled;

    public Texture? GetBlurTexture => blurSource;

    /// <param name="onBlurClick">Runs when the player clicks beside the window.</param>
    /// <param name="isChangePlayerUI">Hides the interface of play meanwhile.</param>
    public void SetBlur(bool enabled, Action? onBlurClick, bool isChangePlayerUI)
    {
        if (_blurImage != null && _blurImage.Enabled != enabled)
        {
            _blurImage.Enabled = enabled;
            if (enabled)
                StopWorld();
            else
                ShowWorld();
            if (_whoopCanvas != null)
                _whoopCanvas.Enabled = !enabled;
            if (isChangePlayerUI)
                SetPlayerUIEnabled(!enabled, true, false);
        }
        if (_blurEffectClickHandler == null)
            return;
        if (enabled)
            _blurEffectClickHandler.onPoninterClickAction += onBlurClick;
        else
            _blurEffectClickHandler.Forget();
    }

    /// <summary>Takes the picture anew: the world behind the window has changed, or somebody else wants to show it.</summary>
    public void UpdateBlur()
    {
        if (!IsBlurEnabled)
            RememberCamera();
        if (_lastCamera == null || _blurImage == null)
            return;
        var size = _lastCamera.PixelSize / BlurShare;
        var (width, height) = (Math.Max((int)size.X, 1), Math.Max((int)size.Y, 1));
        if (blurSource == null || blurred == null)
            (blurSource, blurred) = (new RenderTarget(width, height), new RenderTarget(width, height, depth: false));
        blurSource.Resize(width, height);
        blurred.Resize(width, height);
        using (_lastCamera.Borrow())
        {
            (_lastCamera.Target, _lastCamera.LayerMask, _lastCamera.ClearMode) = (blurSource, _storedCameraMask, _storedClearFlags);
            _lastCamera.Render();
        }
        Graphics.Copy(blurSource, blurred, BlurMaterial);
        _blurImage.Texture = blurred;
    }

    /// <summary>Draws nothing of the world while something hides all of it. A window that blurs it has seen to that.</summary>
    public void SetCovered(bool covered)
    {
        if (IsBlurEnabled)
            return;
        if (covered)
        {
            RememberCamera();
            HideWorld();
        }
        else
            ShowWorld();
    }

    void StopWorld()
    {
        RememberCamera();
        UpdateBlur();
        HideWorld();
    }

    void HideWorld()
    {
        if (_lastCamera != null)
            (_lastCamera.LayerMask, _lastCamera.ClearMode) = (UI_LAYER_MASK, ClearMode.Color);
    }

    void RememberCamera()
    {
        if (Camera.Main is var main && main != null)
            _lastCamera = main;
        if (_lastCamera != null && _lastCamera.LayerMask != UI_LAYER_MASK)
            (_storedCameraMask, _storedClearFlags) = (_lastCamera.LayerMask, _lastCamera.ClearMode);
    }

    void ShowWorld()
    {
        if (_lastCamera != null)
            (_lastCamera.LayerMask, _lastCamera.ClearMode) = (_storedCameraMask, _storedClearFlags);
    }

    protected override void OnDestroy()
    {
        if (blurSource != null)
            blurSource.Destroy();
        if (blurred != null)
            blurred.Destroy();
    }
}
