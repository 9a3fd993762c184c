namespace Zelk;

/// <summary>Does the player see somebody who lives?</summary>
public sealed class PlayerIsVisibleNode : FindObjectNode
{
    public override void Start() =>
        Done(TryGetCharacter(out var who) && !who.IsDead && who.IsActive && TryGetPlayer(out var player) && player.CheckVisibility(who));
}
