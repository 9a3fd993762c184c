/*
 * Asks the character's AIControl for the best target within the given limits and stores its name
 * under the key result, where other leaves can look it up; when there is no target, the key keeps
 * its old value.
 */
namespace Zelk;

/// <summary>Finds whom to fight, and remembers the name.</summary>
public sealed class FindBestTargetNode : LeafNode
{
    int dist = 20;
    bool check_sneak;
    bool around_player;
    string result = "";

    protected override BehaviourResult Act(CharacterComponent who)
    {
        if (who.Controller is not AIControl mind || !mind.GetBestTarget(dist, check_sneak, around_player).Exists(out var target))
            return BehaviourResult.Fail;
        who.Character.AddKeyValue(result, target.Name);
        return BehaviourResult.Success;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("dist", ref dist, missing: 0);
        keys.Flag("check_sneak", ref check_sneak);
        keys.Flag("around_player", ref around_player);
        keys.Text("result", ref result, always: true);
    }
}
