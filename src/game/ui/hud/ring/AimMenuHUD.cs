using System.Numerics;
using Zelk.UI.Utils;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>Asks where a shot shall go, by itself: whoever opens it is told the part of the body.</summary>
public sealed class AimMenuHUD : Component
{
    [NonSerialized]
    Aim m_Aim;

    Canvas _menuCanvas = null!;

    [NonSerialized]
    bool _gesturesInited;

    [NonSerialized]
    AimItemBtnHUD[] _buttons = [];

    [NonSerialized]
    AimItemBtnHUD? _selectedButton;

    public delegate void OnAimHandler(Aim aim);

    public event OnAimHandler? m_AimHandler;

    /// <summary>None while the menu is open.</summary>
    public Aim aim => m_Aim;

    public bool IsShown => SceneObject.Active;

    /// <summary>Opens at a point of the screen. A menu that is open already stays as it is.</summary>
    public void Show(Vector2 point, CharacterComponent cc, CharacterComponent target, OnAimHandler action)
    {
        _selectedButton = null;
        if (_menuCanvas.Enabled)
            return;
        if (!_gesturesInited)
            GesturesHelper.AddTapListener(CloseOnTap, true);
        _gesturesInited = true;
        m_AimHandler = action;
        SceneObject.SetActive(true);
        m_Aim = Aim.None;
        SceneObject.Position = new Vector3(point, 0);
        foreach (var button in _buttons)
        {
            button.SceneObject.SetActive(true);
            if (button.Get<ContextText>().Exists(out var text))
                text.ShowChance(cc, target, button.aimType);
        }
        ContextMenuHUD.SetGestures(false);
        _menuCanvas.Enabled = true;
    }

    public void Choose(Aim aim)
    {
        m_Aim = aim;
        if (aim == Aim.None)
            return;
        var handler = m_AimHandler;
        m_AimHandler = null;
        handler?.Invoke(aim);
        Hide();
    }

    public void Hide()
    {
        ResetSelection();
        if (!_menuCanvas.Enabled)
            return;
        SceneObject.SetActive(false);
        ContextMenuHUD.SetGestures(true);
        _menuCanvas.Enabled = false;
    }

    public void ResetSelection()
    {
        if (_selectedButton != null)
            _selectedButton.SetActivated(false);
        _selectedButton = null;
    }

    protected override void OnCreate() => _buttons = [.. SceneObject.GetAllInChildren<AimItemBtnHUD>(inactiveToo: true)];

    protected override void OnDestroy()
    {
        GesturesHelper.RemoveTapListener(CloseOnTap);
        _gesturesInited = false;
    }

    /// <summary>A tap beside the entries closes the menu, and nobody else hears of it.</summary>
    bool CloseOnTap(Gesture gesture)
    {
        if (gesture.State != GestureState.Ended || _menuCanvas == null)
            return false;
        var wasOpen = _menuCanvas.Enabled;
        Hide();
        return wasOpen;
    }
}
