namespace Zelk;

/// <summary>Completes all quests that the player has begun, but one.</summary>
public sealed class DoneAllQuestsNode : StateNode
{
    /// <summary>The one that stays open.</summary>
    string ignoreQuest = "";

    public override void Start()
    {
        foreach (var key in Game.World.quest.Quests.Keys.ToArray())
            if (!key.Equals(ignoreQuest, StringComparison.OrdinalIgnoreCase))
                Game.World.quest.TryCompleteQuest(key);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("ignoreQuest", ref ignoreQuest);
}
