namespace Zelk.Utils;

/// <summary>Hides the floating texts and the layer above the screens for as long as its object is seen. For films, and for windows of add-ons.</summary>
public sealed class OverlayCanvasDisabler : Component
{
    protected override void OnEnable() => Game.World.HUD.GetLockCanvas(false);

    protected override void OnDisable()
    {
        if (Game.World.HUD != null)
            Game.World.HUD.GetLockCanvas(true);
    }
}
