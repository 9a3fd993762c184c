namespace Zelk;

/// <summary>What a critical hit brings, in percent unless said otherwise.</summary>
/// <param name="IgnoreArmor">Added to the chance to get past the armour.</param>
/// <param name="StunTurns">Turns, not percent.</param>
/// <param name="Power">Halves of the rolled damage.</param>
public readonly record struct Critical(int IgnoreArmor, int Stun, int StunTurns, int Panic, int Blind, int Drop, int Power)
{
    public static readonly Critical None = new(0, 0, 0, 0, 0, 0, 2);
}
