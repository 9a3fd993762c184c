namespace Zelk;

/// <summary>Forgets a quest, so that it can begin anew.</summary>
public sealed class QuestResetNode : StateNode
{
    string key = "";

    public override void Start() => Game.World.quest.ResetQuest(key);

    protected override void Keys(NodeKeys keys) => keys.Text("quest_key", ref key);
}
