using Zelk.SaveLoad;
using static Zelk.InputManager;

namespace Zelk;

/// <summary>What keys and gamepad do in play.</summary>
sealed partial class PlayKeys(PlayerHUD hud)
{
    const int MapPage = 2;
    const int ClockPage = 3;

    /// <summary>Letters of a name open and close nothing.</summary>
    static bool IsTyping => Ui.Selected.Exists(out var selected) && selected.Get<InputField>().Exists(out var line) && line.IsTyping;

    /// <summary>The windows hear a gamepad by themselves, while there is one.</summary>
    static bool ClosesByKeys => !PadSelection.IsUsed || !Engine.Input.HasGamepad;

    /// <param name="player">Whatever became of the player, there is a way out.</param>
    public void Check(PlayerControl? player)
    {
        WatchPad();
        if (hud.TopWindows.IsAsked)
        {
            if (ClosesByKeys && !Game.World.IsMainMenuMode && InputManager.GetKeyDown(InputManager.Action.Close))
                hud.TopWindows.Decline();
            return;
        }
        if (hud.IsSendingMate && GetKeyDown(InputManager.Action.Close))
        {
            hud.SetWaitState(null);
            return;
        }
        CheckMenuKey(player);
        if (player is not null)
            CheckKeys(player);
    }

    /// <summary>Each key by itself, so that several may be pressed at once.</summary>
    void CheckKeys(PlayerControl player)
    {
        if (hud.m_Canvas.Enabled)
        {
            if (!IsTyping)
                CheckWindowKeys(player);
            return;
        }
        if (hud.m_Menu.Active || player.LockInput)
            return;
        var character = player.CharacterComponent;
        // The button on the board is off, too, while a ring asks where to strike.
        if (GetKeyDown(InputManager.Action.SkipTurn) && !hud.ContextMenu.IsShown)
            hud.SkipTurn();
        if (GetKeyDown(InputManager.Action.SwitchWeaponMode) || GetAxisUp(GamepadAxis.DPadX, true))
            hud.Board.SwitchShotMode();
        if (GetKeyDown(InputManager.Action.ChangeWeapon) || GetAxisUp(GamepadAxis.DPadY, false))
            hud.Board.ChangeMainItemIndex();
        if (GetKeyDown(InputManager.Action.ReloadWeapon) || (IsReleased(GamepadAction.X) && !Game.World.IsOnWorldMap))
        {
            if (character.Character.shotMode is ShotMode.Jam or ShotMode.Reload)
                PlayerHUD.Mend(player);
            else
                hud.ReloadWeapon();
        }
        if (GetKeyDown(InputManager.Action.SelectTarget) && !Game.World.IsOnWorldMap)
            player.SwitchManualTarget();
        if (GetKeyDown(InputManager.Action.Cam2Player))
            player.CameraSnap = true;
        if (GetKeyDown(InputManager.Action.Highlight))
            hud.ToggleHighlight();
        CheckWindows();
        CheckSaveKeys();
        if (GetKeyDown(InputManager.Action.DataTime))
            Game.World.Log(Game.World.GetDate(), false);
    }

    /// <summary>Of several keys at once the first opens its window: two would lie over each other.</summary>
    void CheckWindows()
    {
        if (GetKeyDown(InputManager.Action.Journal) || GetAxisUp(GamepadAxis.DPadX, false))
            hud.ShowQuests();
        else if (GetKeyDown(InputManager.Action.Map) || (IsReleased(GamepadAction.B) && !Game.World.battle.InBattle))
            hud.ShowPage(MapPage);
        else if (GetKeyDown(InputManager.Action.Clock))
            hud.ShowPage(ClockPage);
        else if (GetKeyDown(InputManager.Action.Chars) || GetAxisUp(GamepadAxis.DPadY, true))
            hud.ShowCharacter();
        else if (GetKeyDown(InputManager.Action.Inventory) || IsReleased(GamepadAction.Y))
            hud.ShowInventory();
    }

    /// <summary>One place in the list of saves is for those who press a key and go on. No key gives up this game for another.</summary>
    void CheckSaveKeys()
    {
        if (!Game.World.WaitInput(false) || hud.HasModal)
            return;
        if (InputManager.GetKeyDown(InputManager.Action.QuickSave))
            hud.SaveGame(SaveGameLogic.QuickSlot);
        else if (InputManager.GetKeyDown(InputManager.Action.QuickLoad) && SaveGameLogic.IsOfGame(Game.World, SaveGameLogic.QuickSlot))
            hud.LoadGame(SaveGameLogic.QuickSlot);
    }
}
