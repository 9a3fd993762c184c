/*
 * Asks the quest log to complete the quest with the key from the script.
 */
namespace Zelk;

/// <summary>Completes a quest.</summary>
public sealed class QuestDoneNode : StateNode
{
    string key = "";

    public override void Start() => Game.World.quest.TryCompleteQuest(key);

    protected override void Keys(NodeKeys keys) => keys.Text("quest_key", ref key);
}
