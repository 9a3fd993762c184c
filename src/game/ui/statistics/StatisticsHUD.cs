namespace Zelk;

/// <summary>The window with what the player has done so far.</summary>
public sealed class StatisticsHUD : Component
{
    AudioClip? _soundOpen;
    AudioClip? _soundClose;

    /// <summary>Comes back when the window is shut.</summary>
    SceneObject? _menuForm;

    public bool IsOpen() => SceneObject.Active;

    public void Close()
    {
        SceneObject.SetActive(false);
        if (_menuForm != null)
            _menuForm.SetActive(true);
    }

    protected override void OnEnable() => Game.World.HUD.PlayUISound(_soundOpen);

    protected override void OnDisable()
    {
        if (Game.World.HUD != null)
            Game.World.HUD.PlayUISound(_soundClose);
    }
}
