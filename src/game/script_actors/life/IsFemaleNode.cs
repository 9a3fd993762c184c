namespace Zelk;

/// <summary>Is the player a woman?</summary>
public sealed class IsFemaleNode : StateNode
{
    public override void Start() => Done(TryGetPlayer(out var player) && !player.IsMale);
}
