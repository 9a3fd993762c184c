namespace Zelk;

/// <summary>Gives the screen, the camera and the orders back to the player.</summary>
public sealed class CinematicEndNode : StateNode
{
    public override void Start()
    {
        var world = Game.World;
        world.HUD.SetWaitState(null);
        world.HUD.EndCutScene();
        world.TutorialController.HandleEvent(TutorialEvent.CutsceneFinished);
    }
}
