/*
 * The first tick starts to load the template and later ones only report _result, which the
 * callback sets; isFirst is never set back, so entering the node again repeats the old answer.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Makes something appear on a cell, or where the character stands, but only once.</summary>
public sealed class SpawnPrefabBehaviorNode : LeafNode
{
    string prefab = "";
    string target = "target";
    bool isFirst = true;
    BehaviourResult _result = BehaviourResult.Fail;

    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (!isFirst)
            return _result;
        (isFirst, _result) = (false, BehaviourResult.InProgress);
        // Both fields are set before this call, because a callback that runs at once would
        // otherwise have its answer overwritten by InProgress.
        ResourceManager.LoadAsync<Template>(prefab, ResourceManager.EXT_TEMPLATE, x => _result = Answer(Show(x, who)));
        return _result;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("prefab", ref prefab);
        keys.Text("target", ref target);
    }

    bool Show(Template? template, CharacterComponent who)
    {
        if (template == null || who == null)
            return false;
        // An empty target means the character's own place. A cell that can't be found still lets
        // the thing appear, and counts as success.
        if (target.Length == 0)
            template.Instantiate(who.Position, Quaternion.Identity);
        else if (TryFindCell(target, out var cell))
            template.Instantiate(cell.GetPosition(), Quaternion.Identity);
        else
            template.Instantiate();
        return true;
    }
}
