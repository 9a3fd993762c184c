/*
 * Shows an object of the world in the tutorial by rendering it alone and cutting its part out of
 * the picture. CheckVisibility has to run before Setup, because it works out the screen part that
 * both the rectangle and the cut rely on. Setup creates a texture and a sprite that belong to this
 * item until Restore destroys them.
 */
using System.Numerics;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>A thing in the world, cut out of its surroundings.</summary>
public class Tutorial3DItem : Component, ITutorialItem
{
    SceneObject? _t;
    string _elementId = "";
    int _priority = 1;

    [NonSerialized]
    Vector4 _rect;

    /// <summary>What it covers of the screen, from 0 to 1.</summary>
    [NonSerialized]
    Vector4 _uvRect;

    [NonSerialized]
    Sprite? _sprite;

    [NonSerialized]
    Texture? _texture;

    public new virtual string Id => _elementId;

    public bool IsRegular => false;

    public bool HasContent => true;

    public int Priority => _priority;

    public Vector4 GetRect() => _rect;

    public SceneObject? GetTransform() => _t == null ? null : _t;

    /// <summary>For things that become an item in the course of the game.</summary>
    public void Init(SceneObject transform, string id)
    {
        (_t, _elementId) = (transform, id);
        TutorialHelpers.Register(this);
    }

    /// <summary>Something that fills the whole screen needs no pointing out.</summary>
    public bool CheckVisibility()
    {
        if (Camera.Main == null)
            return false;
        _uvRect = BoundExtension.ScreenPoints(FindBounds()).ToScreenBoundRect();
        // Only a thing that fills both directions is refused: a width of 1 with a height of 0.5
        // still passes.
        return _uvRect is { Z: > 0, W: > 0 } and not { Z: >= 1, W: >= 1 };
    }

    public void Setup(RectNode container, TutorialElement elem)
    {
        // Set before elem.Setup, which reads it back through GetRect to place and size the
        // element.
        _rect = container.ScreenUVToRect(_uvRect);
        elem.Setup(this);
        TakePicture(Game.World.HUD.TutorialOverlay.Texture);
        elem.SetSprite(_sprite);
    }

    public void Restore()
    {
        // Both fields end up null, so a second Restore finds nothing to destroy.
        if (_sprite != null)
            _sprite.Destroy();
        if (_texture != null)
            _texture.Destroy();
        (_sprite, _texture) = (null, null);
    }

    protected override void OnEnable()
    {
        // Without an id there is nothing to register under yet; Init registers the item once it
        // has one.
        if (Id.Length > 0)
            TutorialHelpers.Register(this);
    }

    protected override void OnDisable() => TutorialHelpers.Unregister(this);

    Bounds FindBounds()
    {
        var box = Bounds.Nothing;
        if (_t != null)
            foreach (var renderer in _t.GetAllInChildren<Renderer>())
                if (renderer is not Particles)
                    box = box.With(renderer.Bounds);
        return box.IsNothing ? default : box;
    }

    void TakePicture(RenderTarget? into)
    {
        var camera = Camera.Main;
        if (camera == null || _t == null || into == null)
            return;
        using (var loan = camera.Borrow())
        {
            camera.Target = into;
            loan.ShowOnly(_t);
            camera.Render();
        }
        // From fractions to pixels: on a 1920 by 1080 screen, (0.25, 0.5, 0.125, 0.25) starts at
        // (480, 540) and measures 240 by 270. The cut below is at least one pixel each way.
        var (low, size) = (new Vector2(_uvRect.X, _uvRect.Y) * Screen.Size, new Vector2(_uvRect.Z, _uvRect.W) * Screen.Size);
        _texture = Graphics.ReadPixels(into, (int)low.X, (int)low.Y, Math.Max((int)size.X, 1), Math.Max((int)size.Y, 1));
        _sprite = new Sprite(_texture, new Vector4(0, 0, _texture.Width, _texture.Height), Vector2.Zero);
    }
}
