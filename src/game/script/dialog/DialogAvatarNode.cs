namespace Zelk;

/// <summary>Darkens the partner's picture, or brings it back.</summary>
public sealed class DialogAvatarNode : StateNode
{
    bool fade;
    bool crossFade;

    public override void Start() => Game.World.HUD.Dialog.AvatarFade(fade, crossFade);

    protected override void Keys(NodeKeys keys)
    {
        keys.Flag("fade", ref fade);
        keys.Flag("crossFade", ref crossFade);
    }
}
