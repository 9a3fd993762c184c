namespace Zelk;

/// <summary>The pictures that a popup is made of, taken when it opens.</summary>
public sealed partial class TutorialOverlay
{
    /// <summary>Pixels of a picture 720 high: what lies behind can still be told.</summary>
    const float Blur = 3;

    readonly Material _blurMaterial = new("Blur");

    TextureView _blurImage = null!;

    [NonSerialized]
    RenderTarget? _texture;

    [NonSerialized]
    RenderTarget? _blurTexture;

    [NonSerialized]
    RenderTarget? _uiTexture;

    /// <summary>Things of the world are drawn here, to be cut out.</summary>
    public RenderTarget? Texture => _texture;

    /// <summary>The interface as it was when the popup opened.</summary>
    public RenderTarget? UITexture => _uiTexture;

    /// <summary>The interface sharp, and all that the player saw blurred.</summary>
    void TakePictures()
    {
        var (width, height) = (Screen.Width, Screen.Height);
        if (_texture == null)
            _texture = new RenderTarget(width, height);
        if (_uiTexture == null)
            _uiTexture = new RenderTarget(width, height, depth: false);
        // Soft as it is, it needs few pixels.
        if (_blurTexture == null)
            _blurTexture = new RenderTarget(width / 2, height / 2, depth: false);
        _blurTexture.Resize(width / 2, height / 2);
        _blurImage.Texture = _blurTexture;

        var hud = Game.World.HUD;
        if (!hud.IsBlurEnabled)
            hud.UpdateBlur();
        var shown = hud.GetCanvasesSwitcher.GetAllCanvases(true);
        Ui.Draw(_uiTexture, shown.Contains);
        if (hud.GetBlurTexture.Exists(out var world))
            Graphics.Copy(world, _texture);
        Graphics.Paint(_texture, x => x.DrawImage(_uiTexture.Image, 0, 0, SkiaSharp.SKSamplingOptions.Default));
        _blurMaterial.Values.Set("_Radius", Blur);
        Graphics.Copy(_texture, _blurTexture, _blurMaterial);
    }

    void ForgetPictures()
    {
        if (_texture != null)
            _texture.Destroy();
        if (_uiTexture != null)
            _uiTexture.Destroy();
        _texture = _uiTexture = null;
    }
}
