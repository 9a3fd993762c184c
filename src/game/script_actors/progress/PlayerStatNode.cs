namespace Zelk;

/// <summary>A step about one of the seven statistics of the player's.</summary>
public class PlayerStatNode : StateNode
{
    protected int value;
    protected CharacterStats.Primary stat = CharacterStats.Primary.Strength;

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("value", ref value);
        keys.Choice("stat", ref stat);
    }
}
