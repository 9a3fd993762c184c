namespace Zelk;

public sealed class CharacterInDialogNode : StateNode
{
    public override void Start() => Done(OwnerComponent is CharacterComponent { InDialog: true });
}
