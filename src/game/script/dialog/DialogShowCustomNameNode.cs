namespace Zelk;

/// <summary>Names the speaker for the rest of the talk.</summary>
public sealed class DialogShowCustomNameNode : TextStateNode
{
    public override void Start() => Game.World.HUD.Dialog.UpdateName(Prepare(Text));
}
