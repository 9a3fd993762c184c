using Zelk.SaveLoad;

namespace Zelk;

/// <summary>Offers to go on where the player left off, if there is anything to go on with.</summary>
public sealed class MainMenuContinueChecker : Component
{
    const int FirstSlot = -10;
    const int LastSlot = 100;

    SceneObject button = null!;

    /// <summary>The newest game; one that is damaged gives way to the one before it.</summary>
    public void OnClicked(bool isOn)
    {
        if (!isOn)
            return;
        var isLast = true;
        foreach (var slot in Saves())
        {
            if (LoadGameLogic.LoadGame(Game.World, slot))
            {
                if (!isLast)
                    Game.World.HUD.InfoMessage.Show(InfoMessage.MessageType.Warn, "", Localization.Localize("notification.load_older"), null);
                return;
            }
            isLast = false;
        }
    }

    public void OnClicked(Toggle toggle) => OnClicked(toggle.IsOn);

    protected override void OnStart() => button.SetActive(Saves().Any(x => !SaveGameLogic.GetSaveGameMetaInfo(x).IsEmpty));

    /// <summary>The newest first, and of equally old ones the lowest.</summary>
    static List<int> Saves()
    {
        var found = new List<(DateTime Written, int Slot)>();
        for (var slot = FirstSlot; slot <= LastSlot; slot++)
            if (SaveGameLogic.GetSaveMetaSlotWriteTime(slot, out var written))
                found.Add((written, slot));
        return [.. found.OrderByDescending(x => x.Written).ThenBy(x => x.Slot).Select(x => x.Slot)];
    }
}
