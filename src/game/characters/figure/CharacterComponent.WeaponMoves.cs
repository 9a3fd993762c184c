/*
 * Fits a character's movements to the weapon in its hands. TellWeapon sends the weapon type and
 * the shield flag to the animator where it has them, then picks a clip set from the creature's
 * prototype and hands it to OnAnimationControllerLoaded. Without a prototype it stops after the
 * parameters.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    internal const int MeleeAnimType = 3;
    const int MachineGunAnimType = 9;

    /// <summary>Machine guns share the movements of rifles but for their own clips.</summary>
    public static int AnimTypeToWeaponType(int animType) => animType == MachineGunAnimType ? 2 : animType;

    /// <summary>Moves the way one does with what is in the hands.</summary>
    internal void TellWeapon(int animType)
    {
        var shield = Character.HasShield;
        if (_hasAnimParamWeaponType)
            _animation!.SetInt("WeaponType", AnimTypeToWeaponType(animType));
        if (_hasAnimParamShield)
            _animation!.SetBool("HasShield", shield);
        var body = Character.creatureProto;
        if (body == null)
            return;
        // Types 2, 8 and 9 take the same set with or without a shield; an unlisted type moves as
        // if unarmed.
        var clips = animType switch
        {
            1 => Choose(body.PistolAnimatorController, body.PistolAndShieldAnimatorController),
            2 or 8 => body.RifleAnimatorController,
            MeleeAnimType => Choose(body.MeleeAnimatorController, body.MeleeAndShieldAnimatorController),
            MachineGunAnimType => body.MachineGunAnimatorController,
            _ => Choose(body.UnarmedAnimatorController, body.UnarmedAndSheildAnimatorController),
        };
        // With no valid set, the clips in use stay.
        if (clips.IsValid())
            OnAnimationControllerLoaded(clips.Get());

        // A shield without a set of its own falls back to the free one.
        AnimationOverrideSetRef Choose(AnimationOverrideSetRef free, AnimationOverrideSetRef shielded) =>
            shield && shielded.IsValid() ? shielded : free;
    }
}
