using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// The short way into a new game: a difficulty, and off one goes. It is there for menus of add-ons; the game's own lets
/// players make somebody up first.
/// </summary>
public abstract class NewGameMenu : Component
{
    /// <summary>Nobody sets out who is too simple to talk.</summary>
    public const int LeastIntelligence = 3;

    static bool IsClever => Game.World.PlayerCharacter.Exists(out var player)
        && player.Character.Stats.GetValue(Stat.Intelligence).Value >= LeastIntelligence;

    public void CheckNewGame(SceneObject msg)
    {
        if (!IsClever)
            msg.SetActive(true);
    }

    public void ShowDifficultMenu(SceneObject difficultScreen)
    {
        if (IsClever)
            difficultScreen.SetActive(true);
    }

    public void SetDifficult(int difficult) => Game.World.SetGameDifficult((Game.GameDifficult)difficult);

    /// <summary>At the difficulty that was set before.</summary>
    public void CreateNewGame(int difficult) => Game.World.NewGame(false);
}
