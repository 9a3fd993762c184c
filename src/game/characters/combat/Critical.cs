using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk;

/// <summary>What a critical hit brings, in percent unless said otherwise.</summary>
/// <param name="IgnoreArmor">Added to the chance to get past the armour.</param>
/// <param name="StunTurns">Turns, not percent.</param>
/// <param name="Power">Halves of the rolled damage.</param>
public readonly record struct Critical(int IgnoreArmor, int Stun, int StunTurns, int Panic, int Blind, int Drop, int Power)
{
    public static readonly Critical None = new(0, 0, 0, 0, 0, 0, 2);

    static readonly Critical[] Torso =
    [
        new(5, 0, 0, 10, 0, 0, 3), new(6, 2, 0, 25, 0, 0, 3), new(7, 6, 0, 30, 0, 0, 3),
        new(8, 8, 0, 40, 0, 1, 4), new(9, 10, 1, 50, 0, 2, 5), new(10, 12, 1, 60, 0, 3, 6),
    ];

    static readonly Critical[] Eyes =
    [
        new(10, 4, 0, 30, 3, 1, 4), new(11, 6, 0, 50, 4, 1, 5), new(12, 8, 2, 60, 5, 2, 6),
        new(13, 10, 2, 70, 6, 3, 6), new(14, 14, 3, 80, 7, 4, 8), new(15, 20, 3, 100, 10, 5, 8),
    ];

    static readonly Critical[] Head =
    [
        new(5, 2, 0, 20, 1, 0, 4), new(6, 4, 0, 30, 3, 1, 4), new(7, 6, 1, 40, 4, 2, 5),
        new(8, 8, 1, 50, 5, 3, 5), new(9, 10, 2, 60, 6, 4, 6), new(10, 12, 2, 80, 7, 5, 6),
    ];

    static readonly Critical[] Hands =
    [
        new(5, 0, 0, 0, 0, 1, 3), new(6, 0, 0, 10, 0, 2, 3), new(7, 2, 0, 20, 0, 3, 3),
        new(8, 4, 0, 30, 0, 4, 3), new(9, 6, 1, 40, 0, 5, 4), new(10, 8, 1, 50, 0, 8, 4),
    ];

    static readonly Critical[] Legs =
    [
        new(5, 6, 1, 0, 0, 0, 3), new(6, 8, 1, 10, 0, 0, 3), new(7, 10, 2, 20, 0, 0, 3),
        new(8, 14, 2, 30, 0, 1, 3), new(9, 16, 3, 40, 0, 1, 4), new(10, 20, 3, 50, 0, 1, 4),
    ];

    /// <summary>By what was hit and how badly, from 0 to 5.</summary>
    public static Critical Of(Aim aim, int level) => aim switch
    {
        Aim.Torso => Torso[level],
        Aim.Eyes => Eyes[level],
        Aim.Head => Head[level],
        Aim.Hands => Hands[level],
        Aim.Legs => Legs[level],
        _ => None,
    };
}
