using System.Numerics;

namespace Zelk;

/// <summary>One highlighted thing on the tutorial's overlay: it comes forward when it is explained, and goes home again.</summary>
public sealed class TutorialElement : Component
{
    const float FadeSeconds = 0.5f;
    const float MoveSeconds = 0.7f;

    static readonly Color Chosen = Color.Hex("#7fb45a");

    /// <summary>For things of the world.</summary>
    Picture _image = null!;

    /// <summary>For parts of the interface.</summary>
    TextureView _rawImage = null!;

    /// <summary>For controls, which come in person.</summary>
    RectNode _container = null!;

    RectNode _rt = null!;
    UiGroup _cg = null!;
    Graphic _selectionRect = null!;

    [NonSerialized]
    ITutorialItem? _item;

    [field: NonSerialized]
    public new string Id { get; private set; } = "";

    public RectNode Container => _container;

    /// <summary>Where it stands when it is not explained.</summary>
    public Vector2 AchoredPos => _item is null ? Vector2.Zero : new(_item.GetRect().X, _item.GetRect().Y);

    public void Setup(ITutorialItem item)
    {
        _item = item;
        SetId(item.Id);
        var rect = item.GetRect();
        (_rt.AnchoredPosition, _rt.Size) = (AchoredPos, new Vector2(rect.Z, rect.W));
        _selectionRect.Enabled = item.HasContent;
        SceneObject.SetActive(true);
    }

    public void SetId(string id) => Id = id;

    public void SetSprite(Sprite? sprite)
    {
        _rawImage.SceneObject.SetActive(false);
        _image.Sprite = sprite;
        _image.SceneObject.SetActive(sprite != null);
    }

    public void SetRawImage(Vector4 uvRect, RenderTarget? texture)
    {
        _image.SceneObject.SetActive(false);
        (_rawImage.Texture, _rawImage.Part) = (texture, uvRect);
        _rawImage.SceneObject.SetActive(texture != null);
    }

    /// <summary>Shows what the interface looked like in a part of the screen.</summary>
    public void ShowPart(ITutorialItem item, Vector4 uvRect)
    {
        Setup(item);
        SetSprite(null);
        SetRawImage(uvRect, Game.World.HUD.TutorialOverlay.UITexture);
    }

    /// <summary>There it could only be seen as a small picture of itself.</summary>
    public bool IsTallerThan(RectNode target) => _item is { HasContent: true } && _rt.Size.Y > target.Size.Y;

    public void Select(RectNode target)
    {
        if (_item is not { HasContent: true } || _rt.Size.X <= 0 || _rt.Size.Y <= 0)
            return;
        var scale = SceneObject.LocalScale;
        var fit = target.Size / Vector2.Max(_rt.Size * new Vector2(scale.X, scale.Y), Vector2.One);
        SceneObject.ScaleTo(scale * MathF.Min(fit.X, fit.Y), MoveSeconds).With(Ease.InQuart);
        SceneObject.MoveTo(target.Position, MoveSeconds);
        _selectionRect.ColorTo(Chosen, MoveSeconds).With(Ease.InQuart);
    }

    public void Unselect()
    {
        if (_item is not { HasContent: true })
            return;
        SceneObject.ScaleTo(Vector3.One, MoveSeconds).With(Ease.OutQuart);
        _rt.AnchoredTo(AchoredPos, MoveSeconds);
        _selectionRect.ColorTo(Color.White, MoveSeconds).With(Ease.OutQuart);
    }

    public void Show() => _cg.AlphaTo(1, FadeSeconds);

    public void Hide() => _cg.AlphaTo(0, FadeSeconds);

    public bool HandleClick(Vector2 position) => _rt.ContainsScreenPoint(position);

    /// <summary>At home at once, so that a control goes back exactly where it was.</summary>
    public void Release()
    {
        foreach (var moving in (EngineObject[])[_cg, SceneObject, _rt, _selectionRect])
            Tweens.StopAll(moving);
        (_cg.Alpha, _rt.AnchoredPosition, SceneObject.LocalScale, _selectionRect.Color) = (1, AchoredPos, Vector3.One, Color.White);
        _item?.Restore();
        (_rawImage.Texture, _image.Sprite, _item) = (null, null, null);
        SceneObject.SetActive(false);
    }
}
