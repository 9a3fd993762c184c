using Zelk.UI.Utils;

namespace Zelk.Utils;

/// <summary>Shows or hides canvases of one kind for as long as its object is seen. For windows of add-ons.</summary>
public sealed class CanvasDisablerEnabler : Component
{
    CanvasesSwitcher.CanvasKind _kind;
    bool _enableAction;

    protected override void OnEnable() => Set(_enableAction);

    protected override void OnDisable() => Set(!_enableAction);

    void Set(bool enabled)
    {
        if (_kind != CanvasesSwitcher.CanvasKind.None && Game.World != null && Game.World.HUD != null)
            Game.World.HUD.GetCanvasesSwitcher.SetCanvasesEnabled(_kind, enabled);
    }
}
