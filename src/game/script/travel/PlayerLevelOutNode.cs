namespace Zelk;

/// <summary>Goes on when the player leaves the level, while that is still there.</summary>
public sealed class PlayerLevelOutNode : StateNode
{
    public override void Start()
    {
        if (Game.World.Player is { } player)
            player.onLevelOut += OnLevelOut;
        Cancel();
    }

    void OnLevelOut()
    {
        if (gameObject != null)
            DoneAll(false);
    }
}
