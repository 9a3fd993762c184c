/*
 * Passes the quest key from the script to the quest log, which starts it.
 */
namespace Zelk;

/// <summary>Begins a quest.</summary>
public sealed class QuestBeginNode : StateNode
{
    string key = "";

    public override void Start() => Game.World.quest.StartQuest(key);

    protected override void Keys(NodeKeys keys) => keys.Text("quest_key", ref key);
}
