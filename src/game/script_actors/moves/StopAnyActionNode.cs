namespace Zelk;

/// <summary>The player gives up what the character was about to do.</summary>
public sealed class StopAnyActionNode : StateNode
{
    public override void Start()
    {
        if (TryGetPlayer(out var player))
            player.StopAction();
    }
}
