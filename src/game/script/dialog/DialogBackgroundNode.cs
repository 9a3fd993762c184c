namespace Zelk;

/// <summary>Hides the world behind the talk window, or shows it again.</summary>
public sealed class DialogBackgroundNode : StateNode
{
    bool fade;
    bool crossFade;

    public override void Start() => Game.World.HUD.Dialog.BackgroundFade(fade, crossFade);

    protected override void Keys(NodeKeys keys)
    {
        keys.Flag("fade", ref fade);
        keys.Flag("crossFade", ref crossFade);
    }
}
