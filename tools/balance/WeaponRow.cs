namespace Zelk.Balance;

/// <summary>A weapon with what its best mode does to each outfit in one action point.</summary>
public sealed record WeaponRow(WeaponProto Weapon, ShotMode Mode, int Range, double[] Damage)
{
    static readonly (int Cost, string Name)[] Classes = [(0, "free"), (100, "cheap"), (500, "fair"), (int.MaxValue, "dear")];

    /// <summary>Who can pay for one of a class can pay for all of it.</summary>
    public string PriceClass => Classes.First(x => Weapon.Cost <= x.Cost).Name;

    /// <summary>No reason is left to take the other one, whomever one fights and from wherever.</summary>
    public bool Beats(WeaponRow other) =>
        PriceClass == other.PriceClass && Range >= other.Range && Weapon.Weight <= other.Weapon.Weight
        && Damage.Zip(other.Damage).All(x => x.First >= x.Second);
}
