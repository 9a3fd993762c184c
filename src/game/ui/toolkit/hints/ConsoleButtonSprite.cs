namespace Zelk;

/// <summary>The picture of a button beside what it does, on the gamepad that is played.</summary>
public sealed class ConsoleButtonSprite : Component
{
    ConsoleButton currentButton;

    /// <summary>Shown to those with a mouse too.</summary>
    bool _permanent;

    [NonSerialized]
    Picture? _image;

    /// <summary>The gamepad whose button it shows.</summary>
    [NonSerialized]
    GamepadLayout? shown;

    public void SetSprite()
    {
        shown = InputManager.GetGamepadLayout;
        if (_image == null || shown == null)
            return;
        _image.Sprite = shown.PictureOf(currentButton);
        _image.SetNativeSize();
    }

    protected override void OnStart()
    {
        _image = Get<Picture>();
        SetSprite();
    }

    protected override void OnStep()
    {
        if (_image == null)
            return;
        if (shown != InputManager.GetGamepadLayout)
            SetSprite();
        _image.Color = _permanent || Game.ConsoleHelpVisible ? Color.White : Color.White.WithAlpha(0);
    }
}
