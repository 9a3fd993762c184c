using static Zelk.InputManager;

namespace Zelk;

/// <summary>The way to the player's notes and maps.</summary>
public sealed partial class PlayerHUD
{
    const int MapPage = 2;
    const int ClockPage = 3;

    public SceneObject? Pda;

    MinimapNavigate? _minimapNavigate;
    InfoMessage _infoMessage = null!;

    public InfoMessage InfoMessage => _infoMessage;

    public void ShowQuests()
    {
        if (_quests != null && !HasModal)
            _quests.SetActive(true);
    }

    void CheckPageKeys()
    {
        if (GetKeyDown(InputManager.Action.Journal) || GetAxisUp(GamepadAxis.DPadX, false))
            ShowQuests();
        if (GetKeyDown(InputManager.Action.Map) || (IsReleased(GamepadAction.B) && !Game.World.battle.InBattle))
            ShowPage(MapPage);
        if (GetKeyDown(InputManager.Action.Clock))
            ShowPage(ClockPage);
        if (GetKeyDown(InputManager.Action.Chars) || GetAxisUp(GamepadAxis.DPadY, true))
            ShowCharacter();
    }

    void ShowPage(int page)
    {
        if (_minimapNavigate != null)
            _minimapNavigate.Show(page);
    }
}
