/*
 * Reuses the walk and the waiting of CharacterMoveToNode, but draws the point from the fitting
 * children of the named place.
 */
namespace Zelk;

/// <summary>Sends somebody to any of the places below one.</summary>
public sealed class CharacterMoveToRandomNode : CharacterMoveToNode
{
    bool restoreDirectionOnSaveLoad;
    string filter = "";

    public override void Start()
    {
        // Set anew before the base Start, which clears it when nobody waits for the arrival.
        saveLoadProtection = restoreDirectionOnSaveLoad;
        base.Start();
    }

    protected override SceneObject? ChoosePoint(CharacterComponent who) => DrawChild(FindPoint(who), filter);

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("restoreDirectionOnSaveLoad", ref restoreDirectionOnSaveLoad, usual: false);
        keys.Text("filter", ref filter);
    }
}
