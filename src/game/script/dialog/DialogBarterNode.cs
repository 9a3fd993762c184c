namespace Zelk;

/// <summary>Offers to trade during a talk, or no longer.</summary>
public sealed class DialogBarterNode : StateNode
{
    bool canBarter = true;

    public override void Start()
    {
        var dialog = Game.World.HUD.Dialog;
        if (dialog.InDialog)
            dialog.ShowBarterButton(canBarter);
        else
            Cancel();
    }

    protected override void Keys(NodeKeys keys) => keys.Flag("canBarter", ref canBarter);
}
