/*
 * Passes reloading, clearing a jam and changing the shot mode on to the character, and tells the
 * player when ammunition or action points are missing.
 */
using static Zelk.CharacterComponent;

namespace Zelk;

public sealed partial class PlayerControl
{
    public void SwitchShotMode() => CharacterComponent.NextShotMode();

    public void TryReloadWeapon()
    {
        // With no ammunition left the mode moves on as after a finished reload. Any other result
        // keeps it, so the same order can be repeated.
        if (Reload() is ReloadResult.OutOfAmmo or ReloadResult.Done)
            CharacterComponent.NextShotMode();
        EndManualTarget();
    }

    /// <summary>Loads the weapon, or tells why it stays as it is.</summary>
    public ReloadResult Reload()
    {
        var result = CharacterComponent.ReloadWeapon(false);
        if (result == ReloadResult.OutOfAmmo)
            Refuse("notification.battle.no.ammo");
        else if (result == ReloadResult.OutOfActionPoints)
            Game.World.HUD.Refuse("notification.battle.out.ap");
        return result;
    }

    public void TryJamFixWeapon()
    {
        // Only a lack of action points keeps the mode as it is.
        if (CharacterComponent.FixJamWeapon() == FixJamResult.OutOfActionPoints)
            Game.World.HUD.Refuse("notification.battle.out.ap");
        else
            CharacterComponent.NextShotMode();
        EndManualTarget();
    }
}
