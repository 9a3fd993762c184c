using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

/// <summary>What scripts take from the player. One that is stopped can't give it back itself.</summary>
public sealed partial class PlayerHUD
{
    [NonSerialized]
    Hold hold;

    bool IsPlayOnTop => _canvasesStackedSwitcher.Top() is CanvasKind.None or CanvasKind.Game;

    public void HoldOrders(WaitState state, SceneObject? owner)
    {
        SetWaitState(state);
        hold = hold with { Script = owner, Orders = state };
    }

    /// <summary>Hides the interface of play, whatever opens and closes meanwhile.</summary>
    public void BeginCutScene(SceneObject? owner)
    {
        if (IsPlayOnTop)
            _canvasesSwitcher.SetCanvasesEnabled(CanvasKind.Game, false);
        _canvasesSwitcher.SetCanvasesChangesLocked(CanvasKind.Game, true);
        hold = hold with { Script = owner, CutScene = true };
        Unmark();
    }

    /// <summary>What a stick has marked would shine through a scene. A gamepad marks it again afterwards.</summary>
    public void Unmark()
    {
        DisableJoystickMode();
        GameInput.SelectEntity(null);
    }

    public void EndCutScene()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.cinematicMode = false;
        _canvasesSwitcher.SetCanvasesChangesLocked(CanvasKind.Game, false);
        if (IsPlayOnTop)
            _canvasesSwitcher.SetCanvasesEnabled(CanvasKind.Game, true);
        hold = default;
        TutorialOverlay.SetupButton();
    }

    public void FreeFrom(SceneObject? owner)
    {
        if (hold.Script == owner)
            Free();
    }

    /// <summary>All scripts were stopped but that of one object.</summary>
    public void FreeFromScripts(SceneObject? survivor)
    {
        if (survivor == null || hold.Script != survivor)
            Free();
    }

    void Free()
    {
        if (hold.Orders is { } state)
            EndWaitState(state);
        if (hold.CutScene)
            EndCutScene();
        hold = default;
    }

    /// <param name="Script">The object whose script it is.</param>
    /// <param name="Orders">Keeps the player from giving any.</param>
    /// <param name="CutScene">The interface of play is hidden.</param>
    readonly record struct Hold(SceneObject? Script, WaitState? Orders, bool CutScene);
}
