/*
 * Turns the faction name into an index, then switches the scene object of each character found
 * with that index on or off.
 */
namespace Zelk;

/// <summary>Shows or hides a whole faction.</summary>
public sealed class CharactersActiveNode : StateNode
{
    bool active = true;
    string fraction = "";

    public override void Start()
    {
        // Looked up once before the loop, since characters carry the index and not the name.
        var index = Game.World.relationship.GetFractionIndex(fraction);
        foreach (var character in GameUtils.FindAllComponentsInObjects<CharacterComponent>([]))
            if (character.Character.FractionIdx == index)
                character.SceneObject.SetActive(active);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Flag("active", ref active, missing: false);
        keys.Text("fraction", ref fraction, always: true);
    }
}
