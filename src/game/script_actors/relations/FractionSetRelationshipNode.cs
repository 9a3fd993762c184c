/*
 * Start passes its keys to the static Set, which CharacterSetRelationshipNode calls too, so both
 * write the standing in the same way.
 */
namespace Zelk;

/// <summary>Says how a faction stands to the player's.</summary>
public sealed class FractionSetRelationshipNode : StateNode
{
    string fraction = "";
    int value;

    public override void Start() => Set(fraction, value);

    internal static void Set(string fraction, int value)
    {
        var relations = Game.World.relationship;
        // The player's faction is one side of the pair, so without a player nothing is written.
        if (TryGetPlayer(out var player))
            relations.Set(player.Character.FractionIdx, relations.GetFractionIndex(fraction), value);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("fraction", ref fraction, always: true);
        keys.Number("value", ref value);
    }
}
