namespace Zelk;

/// <summary>Has the player at least so much of it?</summary>
public sealed class HasStatNode : PlayerStatNode
{
    public override void Start() => Done(TryGetPlayer(out var player) && player.Character.Stats.GetPrimaryValue(stat) >= value);
}
