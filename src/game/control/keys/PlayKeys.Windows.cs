using static Zelk.InputManager;

namespace Zelk;

// The keys that close what is open, and the menu's own.
sealed partial class PlayKeys
{
    /// <summary>One key opens the menu and closes it.</summary>
    void CheckMenuKey(PlayerControl? player)
    {
        if (hud.m_Canvas.Enabled || player is { LockInput: true } || !ClosesByKeys || !InputManager.GetKeyDown(InputManager.Action.Close))
            return;
        // A field that waits for a key takes this one too.
        if (IsTyping)
            return;
        if (hud.m_Menu.Active)
            hud.CloseMenu();
        else
            hud.ShowMenu();
    }

    /// <summary>The keys that open a screen also close those that are open.</summary>
    void CheckWindowKeys(PlayerControl player)
    {
        if (hud.Dialog.mInDialog && (GetKeyDown(InputManager.Action.QuickLoad) || GetKeyDown(InputManager.Action.QuickSave)))
            hud.Refuse("notification.you.cantload");
        var closes = GetKeyDown(InputManager.Action.Close);
        if (hud.TopWindows.AnyShown)
        {
            if (closes)
                hud.TopWindows.CancelOne();
            else if (ClosesByKeys && GetKeyDown(InputManager.Action.Confirm))
                hud.TopWindows.Accept();
            return;
        }
        // The windows themselves hear a gamepad.
        if (closes && ClosesByKeys && hud.m_CharStats.IsShown && hud.m_CharStats.TurnBack())
            return;
        var turns = GetKeyDown(InputManager.Action.Journal) || GetKeyDown(InputManager.Action.Map)
            || GetKeyDown(InputManager.Action.Clock) || GetKeyDown(InputManager.Action.Chars);
        // What began meanwhile, a turn of others or a lesson, may wait for the window to close.
        if ((closes || (turns && Game.World.WaitInput(true))) && ClosesByKeys && !player.LockInput)
        {
            hud.DeactivatePDA();
            hud.DeactivateQuests();
        }
        if (hud.Inventory.SceneObject.Active)
        {
            if (closes || GetKeyDown(InputManager.Action.Inventory))
                hud.Inventory.Close();
        }
        else if (closes && hud.Barter.IsShown)
            hud.Barter.Close();
        if (GetKeyDown(InputManager.Action.TakeAll) && hud.Barter.IsShown && hud.Barter.IsTakeAllShown)
            hud.Barter.TakeAll();
    }
}
