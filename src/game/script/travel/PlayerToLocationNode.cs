namespace Zelk;

/// <summary>Takes the party to another level. The steps that follow still run in this one.</summary>
public sealed class PlayerToLocationNode : StateNode
{
    string levelName = "";
    string entrance = "";
    bool autoSave;

    public override void Start() => Game.World.NextLevel(Expand(levelName), Expand(entrance), true, autoSave);

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("levelName", ref levelName);
        keys.Text("entrance", ref entrance);
        keys.Flag("autoSave", ref autoSave, usual: false);
    }
}
