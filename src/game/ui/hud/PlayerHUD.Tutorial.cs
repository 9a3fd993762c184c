namespace Zelk;

public sealed partial class PlayerHUD
{
    TutorialOverlay? _tutorialOverlay;

    /// <summary>The button that asks for hints, over whatever window is open.</summary>
    SceneObject? _asking;

    internal SceneObject? Asking => _asking;

    public TutorialOverlay TutorialOverlay => Part(ref _tutorialOverlay);

    /// <summary>For scripts and for buttons of templates, which name the event.</summary>
    public void FireTutorialEvent(string ev)
    {
        if (Enum.TryParse<TutorialEvent>(ev, out var known) && known.ToString() == ev)
            Game.World.TutorialController.HandleEvent(known);
        else
            Zelk.Engine.Log.Error($"The tutorial knows no event '{ev}'.");
    }
}
