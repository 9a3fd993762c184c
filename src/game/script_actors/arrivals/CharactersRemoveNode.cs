/*
 * Turns the faction name into an index, then deactivates each character that carries it and
 * destroys its scene object.
 */
namespace Zelk;

/// <summary>Takes a whole faction out of the level.</summary>
public sealed class CharactersRemoveNode : StateNode
{
    string fraction = "";

    public override void Start()
    {
        var index = Game.World.relationship.GetFractionIndex(fraction);
        foreach (var character in Game.World.GetAllCharacters())
            if (character.Character.FractionIdx == index)
            {
                character.Deactivate();
                // Destroy and not DestroyNow, as the loop over the characters is still running.
                character.SceneObject.Destroy();
            }
    }

    protected override void Keys(NodeKeys keys) => keys.Text("fraction", ref fraction, always: true);
}
