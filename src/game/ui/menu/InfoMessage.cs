namespace Zelk;

/// <summary>A notice with one button.</summary>
public sealed class InfoMessage : Component
{
    Label? _desc;
    AudioClip? _soundInfo;
    AudioClip? _soundWarn;
    AudioClip? _soundClose;

    [NonSerialized]
    Action? _onButton;

    public enum MessageType
    {
        Info,
        Warn,
    }

    public bool IsShown => SceneObject.Active;

    /// <param name="title">Not shown: the text speaks for itself.</param>
    public void Show(MessageType type, string title, string desc, Action? onButton)
    {
        Game.World.HUD.PlayUISound(type == MessageType.Warn ? _soundWarn : _soundInfo);
        SceneObject.SetActive(true);
        if (_desc != null)
            _desc.Text = GameUtils.ToStyleText(desc);
        _onButton = onButton;
    }

    /// <summary>Closes first, since what waits for the answer may show the next message.</summary>
    public void OnOk()
    {
        Game.World.HUD.PlayUISound(_soundClose);
        SceneObject.SetActive(false);
        _onButton?.Invoke();
    }
}
