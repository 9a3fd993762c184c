namespace Zelk;

/// <summary>In a script, goes on by whether the bag is open.</summary>
public sealed class IsInventoryOpenNode : BehaviorStateNode
{
    public override void Start() => Done(Game.World is var world && world != null && world.HUD is var hud && hud != null && hud.Inventory.IsShown);

    public override bool Process() => ProcessAsStep();
}
