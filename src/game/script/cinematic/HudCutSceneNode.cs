namespace Zelk;

/// <summary>Tells the interface of a cut-scene. It is <see cref="CinematicBeginNode"/> that hides things.</summary>
public sealed class HudCutSceneNode : StateNode
{
    bool show;

    public override void Start() => Game.World.HUD.SetCutSceneMode(show);

    protected override void Keys(NodeKeys keys) => keys.Flag("show", ref show);
}
