namespace Zelk;

/// <summary>Asks whether the player is in a level.</summary>
public sealed class PlayerWhereMapLocationNode : MapLocationNode
{
    public override void Start() => Done(IsThere);
}
