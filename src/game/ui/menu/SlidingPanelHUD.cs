using System.Numerics;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>A menu that slides in from the left edge of the screen, in front of a world that stands still.</summary>
public sealed class SlidingPanelHUD : Component
{
    const float SlideSeconds = 0.3f;

    /// <summary>Stands at 0 when it is in, and its own width to the left when it is out.</summary>
    RectNode? menuPanel;

    bool _showBlur;

    /// <summary>A page of settings in this panel, and its slider of quality.</summary>
    SceneObject? _settingsMenu;

    SettingQualityMobile? _settingQualityMobile;

    /// <summary>The interface whose play this panel covers now.</summary>
    [NonSerialized]
    PlayerHUD? covered;

    public void Show()
    {
        Slide(0);
        if (!_showBlur)
            return;
        covered = Game.World.HUD;
        RestoreBlur();
        covered.GetCanvasesStackedSwitcher.Push(CanvasesSwitcher.CanvasKind.UITop);
    }

    public void Hide(Action? closedAction)
    {
        if (_settingsMenu != null && _settingsMenu.Active && _settingQualityMobile != null)
        {
            _settingsMenu.SetActive(false);
            _settingQualityMobile.ApplyAll();
        }
        if (menuPanel == null)
            closedAction?.Invoke();
        else
            Slide(-menuPanel.Size.X)!.Then(() => closedAction?.Invoke());
    }

    public void Close() => Game.World.HUD.CloseMenu();

    /// <summary>For who took the picture of the world away meanwhile.</summary>
    public void RestoreBlur()
    {
        if (SceneObject.ActiveInHierarchy && _showBlur)
            Game.World.HUD.SetBlur(true, Close, true);
    }

    /// <summary>Beside a notch of the screen only the background goes on to the edge.</summary>
    protected override void OnStart()
    {
        if (menuPanel == null || !Canvas.Of(SceneObject).Exists(out var canvas))
            return;
        var notch = Screen.SafeArea.X / canvas.Scale;
        menuPanel.SizeDelta += new Vector2(notch, 0);
        menuPanel.AnchoredPosition -= new Vector2(notch, 0);
    }

    protected override void OnDisable()
    {
        if (menuPanel != null)
            menuPanel.AnchoredPosition = menuPanel.AnchoredPosition with { X = -menuPanel.Size.X };
        if (covered == null)
            return;
        covered.GetCanvasesStackedSwitcher.Pop(CanvasesSwitcher.CanvasKind.UITop);
        covered.SetBlur(false, null, true);
        covered = null;
    }

    Tween? Slide(float x) => menuPanel == null ? null : menuPanel.AnchoredTo(menuPanel.AnchoredPosition with { X = x }, SlideSeconds);
}
