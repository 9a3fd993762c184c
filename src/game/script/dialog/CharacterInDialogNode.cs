namespace Zelk;

/// <summary>Asks whether the player talks with the owner.</summary>
public sealed class CharacterInDialogNode : StateNode
{
    public override void Start() => Done(OwnerComponent is CharacterComponent { InDialog: true });
}
