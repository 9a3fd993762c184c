namespace Zelk;

/// <summary>A button with sounds of its own and a key that clicks it. For windows of add-ons.</summary>
public sealed class UIButtonSoundHUD : Component, IPointerClick, IPointerDown, IKeyRelease
{
    KeyCode HotKey;
    AudioClip? _audioDown;
    AudioClip? _audioUp;

    public void OnPointerClick(PointerEvent e) => WidgetSounds.Play(_audioUp);

    public void OnPointerDown(PointerEvent e) => WidgetSounds.Play(_audioDown);

    public void OnKeyRelease(KeyCode key)
    {
        if (HotKey != KeyCode.None && key == HotKey && Get<Button>().Exists(out var button))
            button.OnClick.Raise();
    }
}
