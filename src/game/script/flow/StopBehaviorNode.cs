namespace Zelk;

/// <summary>Ends whatever scripts are running for an object.</summary>
public sealed class StopBehaviorNode : FindObjectNode
{
    public override void Start() => Game.World.StopState(GetObject());
}
