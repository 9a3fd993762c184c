namespace Zelk;

/// <summary>Goes one way while a quest runs, the second when it is done and the third when it never began.</summary>
public sealed class QuestStatusNode : StateNode
{
    string key = "";

    public override void Start() => Done(Game.World.quest.GetStatus(key) switch
    {
        Quest.Status.Active => 0,
        Quest.Status.Done => 1,
        _ => 2,
    });

    protected override void Keys(NodeKeys keys) => keys.Text("quest_key", ref key);
}
