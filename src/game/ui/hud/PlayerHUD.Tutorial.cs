namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>For buttons of templates, which name the event.</summary>
    public void FireTutorialEvent(string ev) => Game.World.TutorialController.HandleEvent(Enum.Parse<TutorialEvent>(ev));
}
