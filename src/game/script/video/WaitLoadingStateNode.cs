namespace Zelk;

/// <summary>Goes on once the player sees the level.</summary>
public sealed class WaitLoadingStateNode : StateNode
{
    public override void Start() => Wait();

    protected override void OnUpdate()
    {
        if (!Game.World.HUD.HasWaitLoading)
            DoneAll(false);
    }
}
