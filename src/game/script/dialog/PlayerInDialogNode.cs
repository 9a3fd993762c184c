namespace Zelk;

public sealed class PlayerInDialogNode : StateNode
{
    public override void Start() => Done(Game.World.HUD.Dialog.mInDialog);
}
