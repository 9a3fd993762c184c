/*
 * Stores one value as the standing between two factions given by name.
 */
namespace Zelk;

/// <summary>Says how two factions stand to each other.</summary>
public sealed class SetRelationShipBetweenFractionsNode : StateNode
{
    string fraction1 = "";
    string fraction2 = "";
    int value;

    public override void Start()
    {
        // Both names start empty, so a step that lacks either one leaves the relationships as they
        // are.
        if (fraction1.Length > 0 && fraction2.Length > 0)
            Game.World.relationship.Set(fraction1, fraction2, value);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("fraction1", ref fraction1, always: true);
        keys.Text("fraction2", ref fraction2, always: true);
        keys.Number("value", ref value);
    }
}
