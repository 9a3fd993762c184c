namespace Zelk;

/// <summary>What only developers see, and what a desktop lacks.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>Pictures a second.</summary>
    Label? _fPSText;

    SceneObject? _consoleButton;

    /// <summary>Where the console's window goes; none in an interface without a place for it.</summary>
    public Canvas? GetDebugCanvas => _fPSText == null ? null : Canvas.Of(_fPSText.SceneObject);

    public void ShowFps(bool show)
    {
        if (_fPSText != null)
            _fPSText.Enabled = show;
    }

    public void ActivateConsole()
    {
        if (_consoleButton != null)
            _consoleButton.SetActive(true);
    }

    public void ShowConsole() => Game.World.console.Toggle();

    /// <summary>The best moments of play, where they are recorded.</summary>
    public void NvidiaOpenSummary() => Game.World.Services.NvidiaOpenSummary();
}
