namespace Zelk;

public sealed partial class CharacterComponent
{
    internal Hands Hands { get; }

    /// <summary>
    /// Shows what the hands hold, and moves the way one does with it. While it is drawn the animation puts the shield in
    /// its place, too.
    /// </summary>
    public void InvalidateWeapon(bool playAnim, Action? onWeaponLoaded) => Hands.Show(playAnim, onWeaponLoaded);

    /// <summary>Puts the shield into the hand or, when both are needed, onto the back.</summary>
    public void InvalidateShield(InvalidateShieldMode mode) => Hands.ShowShield(mode);

    /// <summary>Takes what the other hand has ready. People need a moment for it.</summary>
    public void SwitchWeapon() => Hands.Switch();

    /// <summary>The hand has reached for the other weapon.</summary>
    public void OnSwitchWeapon() => Hands.TakeOther();

    /// <summary>Puts the weapon into the pocket.</summary>
    public void RemoveWeapon() => Hands.PutAway();

    /// <summary>Empties the hand for the eye alone.</summary>
    public void HideWeapon() => Hands.Hide();

    /// <summary>Clears a weapon that is stuck.</summary>
    public FixJamResult FixJamWeapon() => Hands.FixJam();

    /// <summary>Loads what the pockets hold for the weapon. Forced, it may cost more action points than there are.</summary>
    public ReloadResult ReloadWeapon(bool forceAP) => Hands.Reload(forceAP);

    /// <summary>More of what is loaded now, or else anything that fits.</summary>
    public Ammo? FindAmmo(Weapon weapon) => Hands.FindAmmo(weapon);

    public void NextShotMode() => Hands.ChooseMode(true);

    /// <summary>Leaves a way of using the weapon that is not open any more, or goes on to the next one.</summary>
    public void InvalidateShotMode(bool next) => Hands.ChooseMode(next);
}
