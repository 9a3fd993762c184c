using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

/// <summary>What scripts take from the player. One that is stopped can't give it back itself.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>Whose script it is.</summary>
    [NonSerialized]
    SceneObject? holder;

    [NonSerialized]
    WaitState? held;

    [NonSerialized]
    bool inCutScene;

    bool IsPlayOnTop => _canvasesStackedSwitcher.Top() is CanvasKind.None or CanvasKind.Game;

    public void HoldOrders(WaitState state, SceneObject? owner)
    {
        SetWaitState(state);
        (held, holder) = (state, owner);
    }

    /// <summary>Hides the interface of play, whatever opens and closes meanwhile.</summary>
    public void BeginCutScene(SceneObject? owner)
    {
        if (IsPlayOnTop)
            _canvasesSwitcher.SetCanvasesEnabled(CanvasKind.Game, false);
        _canvasesSwitcher.SetCanvasesChangesLocked(CanvasKind.Game, true);
        (inCutScene, holder) = (true, owner);
    }

    public void EndCutScene()
    {
        if (Game.World.cameraControl is var camera && camera != null)
            camera.cinematicMode = false;
        _canvasesSwitcher.SetCanvasesChangesLocked(CanvasKind.Game, false);
        if (IsPlayOnTop)
            _canvasesSwitcher.SetCanvasesEnabled(CanvasKind.Game, true);
        inCutScene = false;
    }

    public void FreeFrom(SceneObject? owner)
    {
        if (holder == owner)
            Free();
    }

    /// <summary>All scripts were stopped but that of one object.</summary>
    public void FreeFromScripts(SceneObject? survivor)
    {
        if (survivor == null || holder != survivor)
            Free();
    }

    void Free()
    {
        if (held is { } state)
            EndWaitState(state);
        if (inCutScene)
            EndCutScene();
        (held, holder) = (null, null);
    }
}
