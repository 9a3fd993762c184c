namespace Zelk;

/// <summary>Has the player at least so much of it, all in all?</summary>
public sealed class HasModifierNode : ModifierNode
{
    public override void Start() => Done(TryGetPlayer(out var player) && player.Character.Stats.GetFinalValue(modifier) >= value);
}
