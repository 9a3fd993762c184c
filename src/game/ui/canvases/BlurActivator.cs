using Zelk.UI.Utils;

namespace Zelk.UI;

/// <summary>Holds the world back, soft and still, behind a window that stands open. A click beside the window shuts it.</summary>
public sealed class BlurActivator : Component
{
    CanvasesSwitcher.CanvasKind _canvasToEnableDisableKind = CanvasesSwitcher.CanvasKind.UI;

    [NonSerialized]
    bool _isDiactivated = true;

    protected override void OnEnable()
    {
        _isDiactivated = false;
        Game.World.HUD.SetBlur(true, Deactivate, true);
        Game.World.HUD.GetCanvasesStackedSwitcher.Push(_canvasToEnableDisableKind);
    }

    protected override void OnDisable() => Deactivate();

    public void Deactivate()
    {
        if (_isDiactivated)
            return;
        _isDiactivated = true;
        SceneObject.SetActive(false);
        var hud = Game.World.HUD;
        if (hud == null)
            return;
        hud.GetCanvasesStackedSwitcher.Pop(_canvasToEnableDisableKind);
        hud.SetBlur(false, null, true);
    }
}
