namespace Zelk;

/// <summary>Goes on when the player has made one choice, and ends its branch when it was another.</summary>
public abstract class InteractiveChoiceNode(ContextMenuHUD.MenuType choice) : StateNode
{
    public override void Start()
    {
        if (Game.World.Player?.DefultMenuAction == choice)
            DoneAll(false);
        else
            Cancel();
    }
}
