using static Zelk.CharacterComponent;
using static Zelk.CharacterStats;
using ModeType = Zelk.WeaponProto.ModeType;

namespace Zelk;

/// <summary>One pellet or fist that meets somebody: where, how hard, and what else comes of it.</summary>
sealed partial class Blow(Volley volley, CharacterComponent victim, int pellet, int margin)
{
    readonly CharacterComponent attacker = volley.Attacker;
    readonly CharacterFinalStats own = volley.Attacker.Character.Stats;
    readonly CharacterFinalStats its = victim.Character.Stats;
    readonly WeaponProto proto = volley.Proto;
    readonly bool close = volley.Proto.IsCloseCombat;
    readonly bool aimed = volley.ShotMode == ShotMode.Aimed;
    readonly bool burst = volley.ShotMode == ShotMode.Burst;

    /// <summary>Of a fighter who strikes unseen.</summary>
    readonly bool masterly = volley.ShotMode == ShotMode.Burst && volley.Attacker.HasPerk(Perk.SP_Sneak);

    Aim aim = volley.Striker.Aim;
    int direction;
    int threshold;
    int resistance;
    int ignoreArmor;
    int blind;
    int panic;
    int drop;
    int stun;
    int stunTurns;
    bool critical;
    float power = 1;

    bool IsHead => IsHeadshot(aim);

    public void Land()
    {
        ChooseBodyPart();
        direction = SwapDirection();
        MeetArmor();
        MeetShield();
        Pierce();
        RollEffect();
        var damage = RollDamage(out var ignored);
        RollStun(damage);
        damage = Adjust(damage);
        volley.Striker.AimAt(aim);
        // The dead are nobody's companions any more.
        var wasMate = victim.IsTeamMate;
        victim.Damage(new Hit(Math.Max(0, damage), attacker.Position, attacker, aim)
        {
            Type = proto.DamageType,
            IsBurst = burst && proto.IsRangedCombat,
            IsStray = IsStray,
            IsCritical = critical,
            IgnoresArmor = ignored,
            Direction = direction,
            StunTurns = stunTurns,
            PanicChance = panic,
            DropChance = drop,
            BlindChance = blind,
        });
        if (damage >= 1)
            Poison();
        // Enemies think worse of the player for it too; only who is at odds with its own faction doesn't care.
        if (attacker.IsPlayer && IsOther && !victim.Character.IsEnemy(victim.Character.FractionIdx) && !wasMate)
            MakeEnemy();
    }

    bool IsOther => !ReferenceEquals(victim, volley.Target);

    /// <summary>A bullet that met somebody else. Nobody wonders at that where pellets scatter.</summary>
    bool IsStray => IsOther && (volley.Ammo == null || volley.Ammo.Bullet == 1);

    /// <summary>Only who aims hits what was aimed at; some blows go to a place of their own.</summary>
    void ChooseBodyPart()
    {
        if (!aimed && Rand.Range(0, 100) < 50)
            aim = (Aim)Rand.Range(1, 6);
        aim = volley.Mode.ModeType switch
        {
            ModeType.Kick_5 or ModeType.Punch_5 or ModeType.Punch_6 when aim != Aim.Eyes => HeadOrEyes(),
            ModeType.Kick_6 => pellet == 0 ? Aim.Legs : HeadOrEyes(),
            ModeType.Kick_4 => pellet switch { 0 => Aim.Legs, 1 => Aim.Torso, _ => HeadOrEyes() },
            ModeType.Punch_4 => pellet == 2 ? Aim.Head : Aim.Torso,
            _ => aim,
        };
    }

    static Aim HeadOrEyes() => Rand.Range(0, 100) < 50 ? Aim.Eyes : Aim.Head;

    /// <summary>How far round the victim is thrown, against where the blow came from.</summary>
    int SwapDirection()
    {
        var swings = volley.Mode.IsSwingOrChopOrSlash;
        return volley.Mode.ModeType switch
        {
            ModeType.Kick or ModeType.Kick_4 or ModeType.Kick_6 => 2,
            ModeType.Kick_3 => 3,
            _ => proto.weaponType switch
            {
                WeaponType.MeleeWeapon => swings ? 0 : 2,
                WeaponType.UnarmedKick => masterly ? 2 : 1,
                WeaponType.Unarmed => swings ? 2 : 0,
                _ => 0,
            },
        };
    }

    void Poison()
    {
        var risk = proto.HasPerk(WeaponPerk.Poisoning100_2) ? 2
            : proto.HasPerk(WeaponPerk.Poisoning100_5) ? 5
            : proto.HasPerk(WeaponPerk.Poisoning100_10) ? 10
            : proto.HasPerkEx(WeaponPerkEx.Poisoning100_50) ? 50 : 0;
        if (Rand.Range(0, volley.Luck + 90) < risk)
            victim.Character.Toxic?.Apply(100);
        if (proto.HasPerk(WeaponPerk.EffectPoison))
            victim.BeginEffect(proto.GetEffect(WeaponProto.WeaponEffectType.Poison), attacker);
    }

    /// <summary>Whom the player hits by accident bears a grudge, and may call friends.</summary>
    void MakeEnemy()
    {
        victim.Character.AddRelationship(-50);
        if (victim.IsDead || victim.IsEnemy(attacker))
            victim.TurnFactionAgainst(attacker);
    }
}
