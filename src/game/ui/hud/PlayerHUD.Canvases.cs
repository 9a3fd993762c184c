using Zelk.UI.Utils;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

/// <summary>What of the interface is seen.</summary>
public sealed partial class PlayerHUD
{
    readonly CanvasesStackedSwitcher _canvasesStackedSwitcher = new();

    CanvasesSwitcher _canvasesSwitcher = null!;

    public UIConfigController? UIConfigController;

    /// <summary>Above all screens.</summary>
    Canvas? _overlayCanvas;
    Canvas? _whoopCanvas;
    UiGroup? _canvasGroup;

    /// <summary>How many more times the interface of play was shown than hidden; it is seen at 1.</summary>
    [NonSerialized]
    int _uisVisibleCount = 1;

    [NonSerialized]
    bool _isUIEnabled = true;

    [NonSerialized]
    bool _isUIHide;

    public CanvasesSwitcher GetCanvasesSwitcher => _canvasesSwitcher;

    public CanvasesStackedSwitcher GetCanvasesStackedSwitcher => _canvasesStackedSwitcher;

    /// <summary>Shows or hides the interface of play.</summary>
    /// <param name="isForce">Sets it outright. Without it, calls come in pairs, so that windows can hide it inside one another.</param>
    /// <param name="onlyIfNotEnabled">Leaves alone what is as wished already; with force only.</param>
    public void SetPlayerUIEnabled(bool isEnabled, bool isForce, bool onlyIfNotEnabled)
    {
        if (!isForce)
            _uisVisibleCount += isEnabled ? 1 : -1;
        if (Dialog.mInDialog)
            return;
        MoveJoystick.SetActivated(false);
        MoveJoystick.Reset();
        CameraJoystick.Reset();
        var shown = _canvasesStackedSwitcher.Top() == CanvasKind.Game;
        if (isForce && onlyIfNotEnabled && isEnabled == shown)
            return;
        var wanted = isForce ? isEnabled : _uisVisibleCount == 1;
        if (wanted && !shown)
            _canvasesStackedSwitcher.Push(CanvasKind.Game);
        else if (!wanted && shown)
            _canvasesStackedSwitcher.Pop(CanvasKind.Game);
    }

    /// <summary>Switches all of the interface off, and back to what it was.</summary>
    public void SetUIEnabled(bool enabled)
    {
        if (enabled == _isUIEnabled)
            return;
        if (enabled)
            _canvasesSwitcher.RestoreStoredEnabledState();
        else
            _canvasesSwitcher.StoreEnabledStateAndSet(false);
        _isUIEnabled = enabled;
    }

    /// <summary>Makes the interface invisible while it goes on working.</summary>
    public void HideUI(bool hide)
    {
        if (hide == _isUIHide)
            return;
        if (_canvasGroup != null)
            _canvasGroup.Alpha = hide ? 0 : 1;
        _isUIHide = hide;
    }

    /// <summary>While the main menu is up there is nothing to play, whatever screens open and close.</summary>
    public void SetBehindMenu(bool behind)
    {
        _canvasesSwitcher.SetCanvasesChangesLocked(CanvasKind.Game, false);
        _canvasesSwitcher.SetCanvasesEnabled(CanvasKind.Game, !behind);
        _canvasesSwitcher.SetCanvasesChangesLocked(CanvasKind.Game, behind);
    }

    public void SetHUDVisible(bool visible) => m_Canvas.Enabled = visible;

    public void SetCutSceneMode(bool cutscene)
    {
    }

    /// <summary>Shows or hides the floating texts and the layer above the screens.</summary>
    public void GetLockCanvas(bool enabled)
    {
        if (_overlayCanvas != null)
            _overlayCanvas.Enabled = enabled;
        if (_whoopCanvas != null)
            _whoopCanvas.Enabled = enabled;
    }
}
