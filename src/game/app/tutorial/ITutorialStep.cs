namespace Zelk;

/// <summary>Waits for one situation of the game and explains it once.</summary>
public interface ITutorialStep
{
    string Id { get; }

    void Init();

    /// <summary>True when the step has begun to explain.</summary>
    bool HandleEvent(TutorialEvent e);
}
