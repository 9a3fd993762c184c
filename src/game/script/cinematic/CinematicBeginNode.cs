namespace Zelk;

/// <summary>Clears the screen for a cut-scene, and takes the player's orders away until a <see cref="CinematicEndNode"/>.</summary>
public sealed partial class CinematicBeginNode : StateNode
{
    /// <summary>Ends whatever else holds the player's orders. Otherwise waits for it.</summary>
    bool _immediately = true;

    public override void Start()
    {
        var hud = Game.World.HUD;
        hud.BeginCutScene(gameObject);
        if (_immediately || !hud.HasWaitState)
        {
            hud.HoldOrders(new PlayerWaitState(false), gameObject);
            return;
        }
        hud.SetCutSceneMode(true);
        Wait();
    }

    protected override void OnUpdate()
    {
        var hud = Game.World.HUD;
        if (!IsWaiting || hud.HasWaitState)
            return;
        // A gamepad may have marked somebody before the player's orders were taken.
        hud.Unmark();
        hud.HoldOrders(new PlayerWaitState(true), gameObject);
        DoneAll(false);
    }

    protected override void Keys(NodeKeys keys) => keys.Flag("immediately", ref _immediately);
}
