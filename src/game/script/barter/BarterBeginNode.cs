namespace Zelk;

/// <summary>Opens the trade that was prepared, and goes on when it is over.</summary>
public sealed class BarterBeginNode : StateNode
{
    public override void Start()
    {
        Game.World.HUD.Barter.Show(true);
        Wait();
    }

    protected override void OnUpdate()
    {
        if (!Game.World.HUD.Barter.IsShown)
            DoneAll(false);
    }
}
