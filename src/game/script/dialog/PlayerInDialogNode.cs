namespace Zelk;

/// <summary>Asks whether the player talks with anybody.</summary>
public sealed class PlayerInDialogNode : StateNode
{
    public override void Start() => Done(Game.World.HUD.Dialog.mInDialog);
}
