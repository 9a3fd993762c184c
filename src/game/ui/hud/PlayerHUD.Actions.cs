using static Zelk.InputManager;

namespace Zelk;

/// <summary>What buttons and keys of play do.</summary>
public sealed partial class PlayerHUD
{
    [NonSerialized]
    bool _highlightLoot;

    static bool CanAct(CharacterComponent character) => Game.World.WaitInput(true) && !character.InWaitAnimation;

    /// <summary>Ends the player's turn; what is left of it helps to dodge.</summary>
    public void SkipTurn()
    {
        var (battle, player) = (Game.World.battle, Game.World.Player);
        if (HasWaitState || player is null || !battle.IsOwnTurn(player.CharacterComponent))
            return;
        player.SkipTurn(true);
        battle.NextTurn();
    }

    public void SwitchManualTarget() => Game.World.Player?.SwitchManualTarget();

    /// <summary>The button with the weapon does what it needs most: clears a jam, loads it, or aims it by hand.</summary>
    public void OnWeaponClick()
    {
        if (Game.World.Player is not { } player)
            return;
        if (player.CharacterComponent.Character.shotMode is ShotMode.Jam or ShotMode.Reload)
            Mend(player);
        else if (!GetKey(InputManager.Action.SelectTarget))
            player.SwitchManualTarget();
    }

    public void ReloadWeapon()
    {
        if (Game.World.Player is { } player && CanAct(player.CharacterComponent))
            player.Reload();
    }

    static void Mend(PlayerControl player)
    {
        if (!CanAct(player.CharacterComponent))
            return;
        if (player.CharacterComponent.Character.shotMode == ShotMode.Jam)
            player.TryJamFixWeapon();
        else
            player.TryReloadWeapon();
    }

    /// <summary>Letters of a name open and close nothing.</summary>
    static bool IsTyping => Ui.Selected is var selected && selected != null && selected.Get<InputField>() is var line && line != null && line.IsTyping;

    /// <summary>Each key by itself, so that several may be pressed at once.</summary>
    void CheckKeys(PlayerControl player)
    {
        if (m_Canvas.Enabled)
        {
            if (!IsTyping)
                CheckWindowKeys(player);
            return;
        }
        if (m_Menu.Active || player.LockInput)
            return;
        var character = player.CharacterComponent;
        if (GetKeyDown(InputManager.Action.SkipTurn))
            SkipTurn();
        if (GetKeyDown(InputManager.Action.SwitchWeaponMode) || GetAxisUp(GamepadAxis.DPadX, true))
            Board.SwitchShotMode();
        if (GetKeyDown(InputManager.Action.ChangeWeapon) || GetAxisUp(GamepadAxis.DPadY, false))
            Board.ChangeMainItemIndex();
        if (GetKeyDown(InputManager.Action.ReloadWeapon) || IsReleased(GamepadAction.X))
        {
            if (character.Character.shotMode is ShotMode.Jam or ShotMode.Reload)
                Mend(player);
            else
                ReloadWeapon();
        }
        if (GetKeyDown(InputManager.Action.SelectTarget) && InputManager.InputType == InputType.KeyMouse && !Game.World.IsOnWorldMap)
            player.SwitchManualTarget();
        if (GetKeyDown(InputManager.Action.Cam2Player))
            player.CameraSnap = true;
        if (GetKeyDown(InputManager.Action.Highlight))
            ToggleHighlight();
        CheckPageKeys();
        if (GetKeyDown(InputManager.Action.Inventory) || IsReleased(GamepadAction.Y))
            ShowInventory();
        CheckSaveKeys();
        if (GetKeyDown(InputManager.Action.DataTime))
            Game.World.Log(Game.World.GetDate(), false);
    }

    /// <summary>The keys that open a screen also close those that are open.</summary>
    void CheckWindowKeys(PlayerControl player)
    {
        var closes = GetKeyDown(InputManager.Action.Close);
        // What is read lies on top of the screen that it was taken from.
        if (m_Memo.IsShown)
        {
            if (closes)
                m_Memo.Close();
            return;
        }
        if (closes && m_CharStats.IsShown && m_CharStats.TurnBack())
            return;
        var leaves = closes || GetKeyDown(InputManager.Action.Journal) || GetKeyDown(InputManager.Action.Map)
            || GetKeyDown(InputManager.Action.Clock) || GetKeyDown(InputManager.Action.Chars);
        if (leaves && InputManager.InputType == InputType.KeyMouse && !player.LockInput && Game.World.WaitInput(true))
        {
            DeactivatePDA();
            DeactivateQuests();
        }
        if (Inventory.SceneObject.Active)
        {
            if (closes || GetKeyDown(InputManager.Action.Inventory))
                Inventory.Close();
        }
        else if (closes && Barter.IsShown)
            Barter.Close();
        if (GetKeyDown(InputManager.Action.TakeAll) && Barter.IsShown && Barter.IsTakeAllShown)
            Barter.TakeAll();
    }

    void ToggleHighlight()
    {
        SetHighlightLoot(!_highlightLoot);
        if (_highlightBtn != null)
            _highlightBtn.SetSilently(_highlightLoot);
    }
}
