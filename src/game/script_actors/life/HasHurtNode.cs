namespace Zelk;

/// <summary>Is the player hurt?</summary>
public sealed class HasHurtNode : StateNode
{
    public override void Start() => Done(TryGetPlayer(out var player) && player.HasHurt);
}
