namespace Zelk;

/// <summary>Sounds when a menu opens and when it closes.</summary>
public sealed class UIMenuSoundHUD : Component
{
    AudioClip? _audioOpen;
    AudioClip? _audioClose;

    protected override void OnEnable() => WidgetSounds.Play(_audioOpen);

    protected override void OnDisable() => WidgetSounds.Play(_audioClose);
}
