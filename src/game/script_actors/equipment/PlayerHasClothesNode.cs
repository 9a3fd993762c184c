namespace Zelk;

/// <summary>Asks whether what the player wears has given them another body.</summary>
public sealed class PlayerHasClothesNode : StateNode
{
    public override void Start() => Done(PlayerEntity?.HasKey(GameConstants.KEY_CC_CLOTHES) == true);
}
