namespace Zelk;

/// <summary>A step about anything that the player's gear and condition can change.</summary>
public class ModifierNode : StateNode
{
    protected int value;
    protected Modifier.ModifyType modifier = Modifier.ModifyType.Level;

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("value", ref value);
        keys.Choice("modifier", ref modifier);
    }
}
