namespace Zelk;

/// <summary>Lets a level that the party has left begin anew.</summary>
public sealed class ResetLevelDataNode : StateNode
{
    string levelName = "";

    public override void Start() => Game.ResetLevel(levelName);

    protected override void Keys(NodeKeys keys) => keys.Text("level", ref levelName, always: true);
}
