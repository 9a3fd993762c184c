using static Zelk.CharacterComponent;

namespace Zelk;

public sealed partial class PlayerControl
{
    public void SwitchShotMode() => CharacterComponent.NextShotMode();

    public void TryReloadWeapon()
    {
        var result = CharacterComponent.ReloadWeapon(false);
        if (result == ReloadResult.OutOfAmmo)
            Refuse("notification.battle.no.ammo");
        else if (result == ReloadResult.OutOfActionPoints)
            Refuse("notification.battle.out.ap");
        if (result is ReloadResult.OutOfAmmo or ReloadResult.Done)
            CharacterComponent.NextShotMode();
        EndManualTarget();
    }

    public void TryJamFixWeapon()
    {
        if (CharacterComponent.FixJamWeapon() == FixJamResult.OutOfActionPoints)
            Refuse("notification.battle.out.ap");
        else
            CharacterComponent.NextShotMode();
        EndManualTarget();
    }
}
