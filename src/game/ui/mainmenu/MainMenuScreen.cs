namespace Zelk;

/// <summary>The parts of the main menu's canvas.</summary>
public sealed class MainMenuScreen : Component
{
    /// <summary>Slides in.</summary>
    SceneObject? _hud;

    SceneObject? _canvas;
    SceneObject? _credits;

    public SceneObject? Hud => _hud;

    public SceneObject? Canvas => _canvas;

    public SceneObject? Credits => _credits;
}
