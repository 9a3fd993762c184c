namespace Zelk;

/// <summary>The parts of the main menu's canvas.</summary>
public sealed class MainMenuScreen : Component
{
    /// <summary>Slides in.</summary>
    SceneObject? _hud;

    SceneObject? _canvas;
    SceneObject? _credits;

    /// <summary>What opens over the menu, and closes with a key.</summary>
    SceneObject[] _screens = [];

    public SceneObject? Hud => _hud;

    public SceneObject? Canvas => _canvas;

    public SceneObject? Credits => _credits;

    protected override void OnStep()
    {
        // The same key ends typing, and says no.
        if (!InputManager.GetKeyDown(InputManager.Action.Close) || Ui.Selected.Exists(out var selected) && selected.Get<InputField>() != null)
            return;
        // It closes only what asks for a gamepad.
        if (SceneObject.GetInChildren<SettingsWaitGamepad>() != null)
            return;
        if (Game.World.HUD.TopWindows.IsAsked)
        {
            Game.World.HUD.TopWindows.Decline();
            return;
        }
        foreach (var screen in _screens)
            screen.SetActive(false);
        // It comes later than the rest.
        if (SceneObject.GetInChildren<HelpScreenHUD>().Exists(out var help))
            help.SceneObject.SetActive(false);
    }
}
