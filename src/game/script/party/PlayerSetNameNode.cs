namespace Zelk;

/// <summary>Gives the player's character another name.</summary>
public sealed class PlayerSetNameNode : StateNode
{
    string text = "";

    public override void Start() => Game.World.PlayerName = Localization.Translate(text);

    protected override void Keys(NodeKeys keys) => keys.Text("text", ref text);
}
