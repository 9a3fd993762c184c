namespace Zelk;

/// <summary>A throw of the player, whose luck makes it lower. Low throws win.</summary>
public sealed class DiceNode : StateNode
{
    int max = 100;
    int value = 5;

    public override void Start()
    {
        var player = Game.World.PlayerCharacter;
        Done((player == null ? CharacterComponent.GetDice(1, max) : player.DiceLuck(1, max, 1, false)) <= value);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("max", ref max, missing: 0);
        keys.Number("value", ref value, missing: 0);
    }
}
