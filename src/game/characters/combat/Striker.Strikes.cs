/*
 * Chooses how an attack looks and starts its animation. Strike weighs weapon type, attack mode,
 * target and perks, and calls one of the small methods above it. Those for blows and throws fire
 * an animator trigger through StrikeAnim, while Shoot only notes that an attack is waiting.
 */
using static Zelk.CharacterComponent;
using ModeType = Zelk.WeaponProto.ModeType;

namespace Zelk;

sealed partial class Striker
{
    /// <summary>Waits until the character faces its target.</summary>
    public void Shoot()
    {
        owner.Motions.Occupy();
        _waitAttack = true;
    }

    public void Nindzutsu(bool hand) => StrikeAnim(hand ? "Nindzutsu_hand" : "Nindzutsu_Leg");

    /// <summary>
    /// The enum names double as trigger names, so Kick_3 fires "Kick_3"; renaming a member breaks
    /// its animation. The same holds for Punch.
    /// </summary>
    public void Kick(KickMode mode) => StrikeAnim(mode == KickMode.Default ? "Kick" : mode.ToString());

    public void Stomp(bool punch) => StrikeAnim(punch ? "Punch_Stomp" : "Stomp");

    public void Punch(PunchMode mode) => StrikeAnim(mode == PunchMode.Default ? "Punch" : mode.ToString());

    /// <summary>
    /// Without a weapon the plain "Melee" is used.
    /// </summary>
    public void Melee() =>
        StrikeAnim(owner.Character.WeaponProto.Exists(out var proto) && proto.GetMode(owner.Character.shotMode).IsSwingOrChopOrSlash ? "Melee_2" : "Melee");

    public void Throw() => StrikeAnim("Throw");

    void StrikeAnim(string trigger)
    {
        owner.Motions.Occupy();
        owner.Motions.Trigger(trigger);
    }

    /// <summary>What the attack looks like. People tread on what lies or creeps before their feet.</summary>
    void Strike(ITargetable target, WeaponProto proto, ModeType mode)
    {
        // The throw mode outranks the weapon's own type, so a melee weapon used in that mode is
        // thrown.
        var type = mode == ModeType.Throw ? WeaponType.Throw : proto.weaponType;
        // Any small creature qualifies, but another human only while stunned.
        var treads = owner.IsHuman && target is CharacterComponent other && (other.IsSmallCreature || (other.IsHuman && other.HasStun));
        var masterly = owner.Character.shotMode == ShotMode.Burst && owner.HasPerk(CharacterStats.Perk.SP_Sneak);
        // The order matters: treading beats the masterly strikes, and both beat the plain ones.
        // UnarmedWeapon has no masterly case, so it goes on to ArmedPunch.
        switch (type)
        {
            case WeaponType.Throw: Throw(); break;
            case WeaponType.MeleeWeapon: Melee(); break;
            case WeaponType.UnarmedKick when treads: Stomp(false); break;
            case WeaponType.Unarmed or WeaponType.UnarmedWeapon when treads: Stomp(true); break;
            case WeaponType.UnarmedKick when masterly: Nindzutsu(false); break;
            case WeaponType.Unarmed when masterly: Nindzutsu(true); break;
            // Creatures that are not human only ever use the default kick or punch.
            case WeaponType.UnarmedKick: Kick(owner.IsHuman ? KickOf(mode) : KickMode.Default); break;
            case WeaponType.Unarmed: Punch(owner.IsHuman ? PunchOf(mode) : PunchMode.Default); break;
            case WeaponType.UnarmedWeapon: Punch(owner.IsHuman ? ArmedPunch() : PunchMode.Default); break;
            default: Shoot(); break;
        }
    }

    /// <summary>
    /// Modes that are not kicks fall back to the default instead of failing.
    /// </summary>
    static KickMode KickOf(ModeType mode) => mode switch
    {
        ModeType.Kick_2 => KickMode.Kick_2,
        ModeType.Kick_3 => KickMode.Kick_3,
        ModeType.Kick_4 => KickMode.Kick_4,
        ModeType.Kick_5 => KickMode.Kick_5,
        ModeType.Kick_6 => KickMode.Kick_6,
        _ => KickMode.Default,
    };

    static PunchMode PunchOf(ModeType mode) => mode switch
    {
        ModeType.Punch_2 => PunchMode.Punch_2,
        ModeType.Punch_3 => PunchMode.Punch_3,
        ModeType.Punch_4 => PunchMode.Punch_4,
        ModeType.Punch_5 => PunchMode.Punch_5,
        ModeType.Punch_6 => PunchMode.Punch_6,
        _ => PunchMode.Default,
    };

    /// <summary>With something on the fist, the harder blows are all the same.</summary>
    PunchMode ArmedPunch()
    {
        // The mode comes from the unarmed weapon of the main item, not from the mode passed to
        // Strike. Punch_5, for example, ends up as Punch_3, and a missing prototype gives the
        // default punch.
        var fists = owner.Character.GetUnarmedWeaponProto(owner.Character.MainItemIndex);
        return (fists == null ? PunchMode.Default : PunchOf(fists.Single.ModeType)) switch
        {
            PunchMode.Default => PunchMode.Default,
            PunchMode.Punch_2 => PunchMode.Punch_2,
            _ => PunchMode.Punch_3,
        };
    }
}
