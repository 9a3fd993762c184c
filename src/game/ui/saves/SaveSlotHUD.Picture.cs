/*
 * Loads a slot's screenshot into a texture and sprite of its own and gives the widget its blink
 * and fade. Setup calls LoadImage; CleanUp frees both objects and is run before a new load, on
 * return to the pool and on destruction.
 */
using System.Numerics;

namespace Zelk.SaveLoad;

/// <summary>The picture of the place where a game was saved.</summary>
public sealed partial class SaveSlotHUD
{
    const string Standby = "UI/SaveLoad/SaveLoadMonitorBack";

    Picture? _quickImage;

    // Made for this widget, and freed by it.
    [NonSerialized]
    Texture? _texture;

    [NonSerialized]
    Sprite? _sprite;

    public void LoadImage()
    {
        if (_quickImage == null)
            return;
        CleanUp();
        // A slot with a save has its picture read from the archive; otherwise a separate image
        // file is tried.
        var bytes = SaveGameLogic.SaveExist(_slotId)
            ? SaveGameLogic.GetFileFromSave("Screenshot.png", Path, SaveGameLogic.GetSaveGamePath(_slotId))
            : Files.ReadBytes(SaveGameLogic.GetSaveGameImagePath(_slotId));
        _texture = bytes is null ? null : Texture.Decode(bytes);
        if (_texture != null)
            _sprite = new Sprite(_texture, new Vector4(0, 0, _texture.Width, _texture.Height), Vector2.Zero);
        // The standby sprite comes from the resources and stays out of _sprite, so CleanUp does
        // not destroy it.
        _quickImage.Sprite = _sprite != null ? _sprite : ResourceManager.Load<Sprite>(Standby, ResourceManager.EXT_TEXTURE);
        _quickImage.KeepAspect = true;
    }

    public void CleanUp()
    {
        // The widget lets go of the sprite before it is destroyed; with the fields nulled at the
        // end, a second call finds nothing to destroy.
        if (_quickImage != null)
            _quickImage.Sprite = null;
        if (_sprite != null)
            _sprite.Destroy();
        if (_texture != null)
            _texture.Destroy();
        (_sprite, _texture) = (null, null);
    }

    /// <summary>Shows the player which slot is meant.</summary>
    public void Blink()
    {
        if (SceneObject.Get<UiGroup>().Exists(out var group))
            group.AlphaTo(0, 0.3f).With(Ease.InCubic).Then(() => group.AlphaTo(1, 0.6f).With(Ease.OutBounce));
    }

    public void FadeIOut()
    {
        if (!IsActive || !SceneObject.Get<UiGroup>().Exists(out var group))
            return;
        group.Alpha = 0;
        group.AlphaTo(1, 0.6f).With(Ease.OutCubic);
    }
}
