/*
 * Makes the character on the cell that spawnPoint gives, with the caller's rotation, and fails
 * when the cell is not found or nobody was made.
 */
namespace Zelk;

/// <summary>Calls somebody new into the fight, each time anew.</summary>
public sealed class SpawnCharacterAtPointNode : LeafNode
{
    string spawnPoint = "";
    Character? character;

    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (!TryFindCell(spawnPoint, out var cell))
            return BehaviourResult.Fail;
        var made = Arrivals.Make(character, who.Name, cell.GetPosition(), who.SceneObject.Rotation);
        if (made == null)
            return BehaviourResult.Fail;
        // Leaves find people by name, so each arrival needs one of its own.
        made.Name = Plain(Game.World.GetUniqueID());
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("spawnPoint", ref spawnPoint, always: true);
        keys.Thing("item", ref character);
    }
}
