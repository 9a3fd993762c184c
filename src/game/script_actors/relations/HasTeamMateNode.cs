namespace Zelk;

/// <summary>Is the one with this name in the party?</summary>
public sealed class HasTeamMateNode : StateNode
{
    string teammate = "";

    public override void Start() => Done(Game.World.GetAllTeamMates().Exists(x => x.Name == teammate));

    protected override void Keys(NodeKeys keys) => keys.Text("teammate", ref teammate, always: true);
}
