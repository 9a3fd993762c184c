namespace Zelk;

/// <summary>Closes screens when something else takes over.</summary>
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

    public void DeactivateInventory() => Inventory.Close();

    /// <summary>The player has died. Whoever is in the menu by then has made up its mind already.</summary>
    public void ShowDeathSplash()
    {
        if (!m_Menu.Active)
            SetWaitState(new ShowDeathWaitState());
    }

    void CloseScreens()
    {
        DeactivateBarter();
        DeactivatePDA();
        DeactivateQuests();
        DeactivateInventory();
    }
}
