namespace Zelk;

/// <summary>Goes on once the player has been knocked out.</summary>
public sealed class PlayerWaitStunNode : StateNode
{
    public override void Start() => Wait();

    protected override void OnUpdate()
    {
        if (TryGetPlayer(out var player) && player.HasStun)
            DoneAll(false);
    }
}
