namespace Zelk;

/// <summary>Opens screens, and closes them when something else takes over.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>Closes the pages of the player's notes and maps.</summary>
    EventList _onPDADeactivator = new();

    SceneObject? _quests;

    public bool IsInQuestsPopup => _quests != null && _quests.ActiveInHierarchy;

    public void DeactivateBarter()
    {
        if (Barter.IsShown)
            Barter.Close();
    }

    public void DeactivatePDA() => _onPDADeactivator.Raise();

    public void DeactivateQuests()
    {
        if (_quests != null)
            _quests.SetActive(false);
    }

    /// <summary>Opens the bag, which takes its time in a battle.</summary>
    public void ShowInventory()
    {
        if (Game.World.Player is not { } player || !Game.World.WaitInput(true) || player.CharacterComponent.IsDead)
            return;
        var character = player.CharacterComponent;
        if (character.InBattle && character.Character.AP < InventoryHUD.Cost)
        {
            Refuse("notification.battle.out.ap");
            return;
        }
        if (character.HasAttackTarget)
            return;
        player.LockAP = InventoryHUD.Cost;
        character.Stop(false);
        Inventory.Show(character);
    }

    public void DeactivateInventory()
    {
        TopWindows.CancelAll();
        Inventory.Deactivate();
    }

    /// <summary>The player has died. Whoever is in the menu by then has made up its mind already.</summary>
    public void ShowDeathSplash()
    {
        if (!m_Menu.Active)
            Scenes.Load("DeathScreen");
    }

    internal void CloseScreens()
    {
        DeactivateBarter();
        DeactivatePDA();
        DeactivateQuests();
        DeactivateInventory();
    }
}
