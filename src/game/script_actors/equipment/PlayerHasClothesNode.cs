namespace Zelk;

public sealed class PlayerHasClothesNode : StateNode
{
    public override void Start() => Done(PlayerEntity?.HasKey("__CLOTHES") == true);
}
