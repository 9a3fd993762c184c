/*
 * Shows the picture of the keys for the chosen language at its own size, "ru" loading Hotkeys_RU;
 * if there is none, the image stays untouched.
 */
namespace Zelk;

/// <summary>A picture of the keys.</summary>
public sealed class HelpScreenHUD : Component
{
    Picture _image = null!;

    protected override void OnStart()
    {
        var picture = ResourceManager.Load<Sprite>("UI/Help/Hotkeys_" + Localization.Language.ToUpperInvariant(), ResourceManager.EXT_TEXTURE);
        if (picture == null)
            return;
        _image.Sprite = picture;
        _image.Enabled = true;
        RectNode.Of(_image.SceneObject)!.Size = picture.Size;
    }
}
