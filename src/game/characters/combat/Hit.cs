using System.Numerics;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>One hit, already rolled, and what it may do besides hurting. Chances are in percent.</summary>
public readonly record struct Hit(int Damage, Vector3 From, CharacterComponent? Attacker, Aim Aim)
{
    public WeaponProto.DamageTypeParam Type { get; init; }

    public bool IsBurst { get; init; }

    /// <summary>It was meant for somebody else.</summary>
    public bool IsStray { get; init; }

    public bool IsCritical { get; init; }

    public bool IgnoresArmor { get; init; }

    /// <summary>Turns where the blow seems to come from: by a quarter (1, 3) or by half (2).</summary>
    public int Direction { get; init; }

    public int StunTurns { get; init; }

    public int PanicChance { get; init; }

    public int DropChance { get; init; }

    public int BlindChance { get; init; }
}
