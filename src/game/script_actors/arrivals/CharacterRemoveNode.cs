/*
 * Finds the character by name, deactivates it and then destroys its scene object at once; when
 * nobody is found, nothing happens.
 */
namespace Zelk;

/// <summary>Takes somebody out of the level.</summary>
public sealed class CharacterRemoveNode : StateNode
{
    string objName = "";

    public override void Start()
    {
        if (!TryGetCharacter(FindNamed(objName), out var who))
            return;
        who.Deactivate();
        who.SceneObject.DestroyNow();
    }

    protected override void Keys(NodeKeys keys) => keys.Text("objName", ref objName, always: true);
}
