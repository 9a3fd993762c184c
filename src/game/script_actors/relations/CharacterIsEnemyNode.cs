/*
 * Answers true only if a character is found and counts the faction as an enemy, which is asked by
 * index, not name.
 */
namespace Zelk;

/// <summary>Does somebody fight this faction?</summary>
public sealed class CharacterIsEnemyNode : FindObjectNode
{
    string fraction = "";

    public override void Start() =>
        Done(TryGetCharacter(out var who) && who.IsEnemyByFractionIdx(Game.World.relationship.GetFractionIndex(fraction)));

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("fraction", ref fraction, always: true);
    }
}
