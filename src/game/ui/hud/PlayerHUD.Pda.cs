/*
 * Opens the quests and turns to a page of the notes, and does nothing where the part concerned is
 * absent.
 */
namespace Zelk;

/// <summary>The way to the player's notes and maps.</summary>
public sealed partial class PlayerHUD
{
    public SceneObject? Pda;

    MinimapNavigate? _minimapNavigate;
    /// <summary>
    /// Null only until AddMissing has run, which creates one if none is linked.
    /// </summary>
    InfoMessage _infoMessage = null!;

    public InfoMessage InfoMessage => _infoMessage;

    public void ShowQuests()
    {
        // A call made while a modal window is up is dropped, not put off.
        if (_quests != null && !HasModal)
            _quests.SetActive(true);
    }

    internal void ShowPage(int page)
    {
        if (_minimapNavigate != null)
            _minimapNavigate.Show(page);
    }
}
