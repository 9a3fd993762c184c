namespace Zelk;

/// <summary>Keeps the player from being told of what a script has just changed in the bag and the quests.</summary>
public sealed class PlayerResetNotificationsNode : StateNode
{
    public override void Start() => Game.World.HUD.ResetNotifications();
}
