namespace Zelk;

/// <summary>Says at which cell of the world map the player will appear there.</summary>
public sealed class PlayerSetWorldPosNode : StateNode
{
    int px;
    int py;

    public override void Start() => Game.World.SetWorldPos(px, py);

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("px", ref px);
        keys.Number("py", ref py);
    }
}
