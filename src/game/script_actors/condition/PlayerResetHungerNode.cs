/*
 * Sets the hunger value to zero directly, where PlayerResetConditionNode calls Reset.
 */
namespace Zelk;

/// <summary>The player has eaten enough.</summary>
public sealed class PlayerResetHungerNode : StateNode
{
    public override void Start()
    {
        if (TryGetPlayer(out var player) && player.Character.HungerAddiction is { } hunger)
            hunger.Value = 0;
    }
}
