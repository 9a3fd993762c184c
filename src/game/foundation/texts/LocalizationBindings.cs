/*
 * Gives modifier types their localization keys and writes their values in the fitting unit. The
 * keys of the enum's members are built in advance by MakeKey, and GetModifierValue puts the number
 * into a localized pattern.
 */
using static Zelk.Modifier;

namespace Zelk;

/// <summary>How quantities are named and written.</summary>
public static class LocalizationBindings
{
    /// <summary>
    /// Enum members that share a number come up twice, and ToDictionary throws on a repeated key,
    /// hence Distinct.
    /// </summary>
    static readonly Dictionary<ModifyType, string> Keys = Enum.GetValues<ModifyType>().Distinct().ToDictionary(x => x, MakeKey);

    public static string GetModifierKey(ModifyType type) => Keys.TryGetValue(type, out var key) ? key : MakeKey(type);

    public static string GetModifierName(ModifyType type) => GetModifierKey(type);

    public static string GetModifierValue(ModifyType type, int value) => type switch
    {
        ModifyType.CarryWeight => Format("playerinfo.weight", Game.GramsToKg(value)),
        ModifyType.DamageResistance or ModifyType.ToxicResistance or ModifyType.RadiationResistance or ModifyType.DamageResistanceHead
            or ModifyType.DamageResistanceShield or ModifyType.FireResistance => Format("playerinfo.percent", value),
        _ => Format("playerinfo.value", value),
    };

    static string Format(string key, object value) => Game.Format(Localization.Localize(key), value);

    static string MakeKey(ModifyType type)
    {
        var name = type.ToString().ToLowerInvariant();
        // The ranges go by the numbers of the enum, so moving a member can change its key.
        // Strength gives "stats.strength", FireResistance "params.fireresistance".
        return type switch
        {
            ModifyType.NoName or ModifyType.Unused => name,
            >= ModifyType.Strength and <= ModifyType.Luck => "stats." + name,
            >= ModifyType.SmallGuns and <= ModifyType.Outdoorsman => "skills." + name,
            >= ModifyType.ActionPoints and <= ModifyType.FireResistance => "params." + name,
            _ => name,
        };
    }
}
