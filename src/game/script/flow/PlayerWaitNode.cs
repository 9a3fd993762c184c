/*
 * Sets or clears the wait state of the player's HUD. Start does so at once unless waitingState is
 * set; then OnUpdate holds back until the HUD has no wait state, acts and finishes the node.
 */
namespace Zelk;

/// <summary>Takes the player's orders away, or gives them back, if need be once nothing else holds them.</summary>
public sealed class PlayerWaitNode : StateNode
{
    bool _lock;
    bool _waitingState;

    public override void Start()
    {
        if (_waitingState)
            Wait();
        else
            SetWaitState();
    }

    protected override void OnUpdate()
    {
        if (!_waitingState || Game.World.HUD.HasWaitState)
            return;
        SetWaitState();
        // The flag is used up here: if the node is played again, Start acts at once.
        _waitingState = false;
        DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Flag("lock", ref _lock);
        keys.Flag("waitingState", ref _waitingState);
    }

    void SetWaitState()
    {
        if (_lock)
            Game.World.HUD.HoldOrders(new PlayerWaitState(), gameObject);
        else
            Game.World.HUD.SetWaitState(null);
    }

    public sealed class PlayerWaitState : PlayerHUD.WaitState;
}
