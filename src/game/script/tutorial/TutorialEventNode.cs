namespace Zelk;

/// <summary>Tells the tutorial that something has happened, which may be worth a page.</summary>
public sealed class TutorialEventNode : StateNode
{
    string ev = "";

    public override void Start() => Game.World.HUD.FireTutorialEvent(ev);

    protected override void Keys(NodeKeys keys) => keys.Text("event", ref ev);
}
