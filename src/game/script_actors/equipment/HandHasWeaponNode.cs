namespace Zelk;

/// <summary>Has the player more than bare hands?</summary>
public sealed class HandHasWeaponNode : StateNode
{
    public override void Start() => Done(TryGetPlayer(out var player) && player.Character.IsArmed);
}
