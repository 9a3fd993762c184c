/*
 * Answers true when the standing between two factions is zero or less: 0 is already hostile, 1 is
 * not.
 */
namespace Zelk;

/// <summary>Do two factions fight each other?</summary>
public sealed class FractionIsEnemyRelationshipNode : StateNode
{
    string fractionA = "";
    string fractionB = "";

    public override void Start() => Done(Game.World.relationship.Get(Name(fractionA), Name(fractionB)) <= 0);

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("fractionA", ref fractionA, always: true);
        keys.Text("fractionB", ref fractionB, always: true);
    }

    /// <summary>
    /// Only a name that begins with '$' goes through Expand.
    /// </summary>
    string Name(string fraction) => fraction.StartsWith('$') ? Expand(fraction) : fraction;
}
