namespace Zelk;

/// <summary>In a script, goes on by whether the bag is open.</summary>
public sealed class IsInventoryOpenNode : BehaviorStateNode
{
    public override void Start() => Done(Game.World.Exists(out var world) && world.HUD.Exists(out var hud) && hud.Inventory.IsShown);

    public override bool Process() => ProcessAsStep();
}
