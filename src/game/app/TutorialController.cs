namespace Zelk;

/// <summary>Hands what happens in the game to the steps of the tutorial.</summary>
public sealed class TutorialController
{
    /// <summary>The steps offer their help here.</summary>
    public event Action<TutorialEvent>? Happened;

    public void HandleEvent(TutorialEvent e) => Happened?.Invoke(e);
}
