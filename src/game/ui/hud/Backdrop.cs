namespace Zelk;

/// <summary>A still, soft picture of the world behind a window.</summary>
sealed class Backdrop
{
    /// <summary>The picture is soft anyway, so it needs few pixels.</summary>
    const int BlurShare = 2;

    static readonly Material BlurMaterial = new("Blur");

    /// <summary>Layers of the interface: a camera that shows no others costs nothing.</summary>
    static readonly int UI_LAYER_MASK = Layers.Mask("UI");

    TextureView? _image;
    RenderTarget? source;
    RenderTarget? blurred;
    Camera? _lastCamera;
    int _storedCameraMask;
    ClearMode _storedClearFlags = ClearMode.Sky;

    /// <summary>Holds only the wishes of windows that are open now.</summary>
    PanelOnClickHandler? _clickHandler;

    public bool IsShown => _image != null && _image.Enabled;

    /// <summary>The world as it was, not yet soft.</summary>
    public Texture? Source => source;

    public void Link(TextureView? image)
    {
        _image = image;
        if (image != null)
            _clickHandler = image.SceneObject.GetOrAdd<PanelOnClickHandler>();
    }

    /// <summary>False when nothing changes by it.</summary>
    public bool Show(bool shown)
    {
        if (_image == null || _image.Enabled == shown)
            return false;
        _image.Enabled = shown;
        if (shown)
            StopWorld();
        else
            ShowWorld();
        return true;
    }

    /// <summary>Tells a window when the player clicks beside it.</summary>
    public void Listen(Action? onClick)
    {
        if (_clickHandler != null)
            _clickHandler.onPoninterClickAction += onClick;
    }

    public void Forget()
    {
        if (_clickHandler != null)
            _clickHandler.Forget();
    }

    public void Update()
    {
        if (!IsShown)
            RememberCamera();
        if (_lastCamera == null || _image == null)
            return;
        var size = _lastCamera.PixelSize / BlurShare;
        var (width, height) = (Math.Max((int)size.X, 1), Math.Max((int)size.Y, 1));
        if (source == null || blurred == null)
            (source, blurred) = (new RenderTarget(width, height), new RenderTarget(width, height, depth: false));
        source.Resize(width, height);
        blurred.Resize(width, height);
        // What was just seen costs a frame less than drawing the world again.
        if (!_lastCamera.Repeat(source))
            using (_lastCamera.Borrow())
            {
                (_lastCamera.Target, _lastCamera.LayerMask, _lastCamera.ClearMode) = (source, _storedCameraMask, _storedClearFlags);
                _lastCamera.Render();
            }
        // A lesson only wants the world as it was.
        if (!IsShown)
            return;
        Graphics.Copy(source, blurred, BlurMaterial);
        _image.Texture = blurred;
    }

    /// <summary>Draws nothing of the world while something hides all of it. A window that blurs it has seen to that.</summary>
    public void Cover(bool covered)
    {
        if (IsShown)
            return;
        if (covered)
        {
            RememberCamera();
            HideWorld();
        }
        else
            ShowWorld();
    }

    public void Destroy()
    {
        if (source != null)
            source.Destroy();
        if (blurred != null)
            blurred.Destroy();
    }

    void StopWorld()
    {
        RememberCamera();
        Update();
        HideWorld();
    }

    void HideWorld()
    {
        if (_lastCamera != null)
            (_lastCamera.LayerMask, _lastCamera.ClearMode) = (UI_LAYER_MASK, ClearMode.Color);
    }

    void RememberCamera()
    {
        if (Camera.Main.Exists(out var main))
            _lastCamera = main;
        if (_lastCamera != null && _lastCamera.LayerMask != UI_LAYER_MASK)
            (_storedCameraMask, _storedClearFlags) = (_lastCamera.LayerMask, _lastCamera.ClearMode);
    }

    void ShowWorld()
    {
        if (_lastCamera != null)
            (_lastCamera.LayerMask, _lastCamera.ClearMode) = (_storedCameraMask, _storedClearFlags);
    }
}
