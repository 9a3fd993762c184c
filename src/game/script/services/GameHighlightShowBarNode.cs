namespace Zelk;

/// <summary>Offers the recordings of the present game.</summary>
public sealed class GameHighlightShowBarNode : StateNode
{
    public override void Start() => Game.World.Services.NvidiaShowBar();
}
