/*
 * Describes a piece of clothing for one reader: its slot, the rules for wearing it and its perks.
 * TellUniform puts the text together, and ListRules checks each rule against the reader's final
 * stats and the current weather, reddening those that do not hold now.
 */
namespace Zelk;

static partial class ItemTexts
{
    static string TellUniform(UniformProto proto, CharacterComponent reader)
    {
        var text = Fill("playerinfo.uniformslot", Localization.Localize($"playerinfo.uniform.{proto.UniformType}"));
        text += Section("playerinfo.rules", ListRules(proto, reader));
        if (proto.Perks <= 0)
            return text;
        // A perk without a localized text is left out, and so is Shield for a reader whose own
        // perk is SP_MeleeShieldBless. Keys are built from the enum names in lower case, so
        // renaming a member changes its key.
        var perks = Enum.GetValues<UniformPerk>()
            .Where(x => x != 0 && proto.HasPerk(x) && !(x == UniformPerk.Shield && reader.HasPerk(CharacterStats.Perk.SP_MeleeShieldBless)))
            .Select(x => $"uniformperk.{x}".ToLowerInvariant())
            .Where(Localization.HasKey);
        return text + Section("playerinfo.weaponperk", ListPerks(perks));
    }

    static string ListRules(UniformProto proto, CharacterComponent reader)
    {
        var list = "";
        foreach (var rule in proto.rules)
        {
            var key = rule.condtion == UniformProto.RulesCondition.Less ? "playerinfo.rule_less" : "playerinfo.rule_greater";
            var line = Fill(key, rule.value, NameOf(rule.modifierType));
            AddLine(ref list, rule.Holds(reader.Character.Stats.GetFinalValue(rule.modifierType)) ? line : Redden(line));
        }
        var weather = Game.World.Weather;
        // On a rainy day outdoors this is true, so both hour rules are red: it is not dark, and
        // the rain spoils the sun.
        var sunny = weather.IsDay && weather.IsOutdoor;
        if (proto.HasRuleEx(UniformProto.RuleEx.OnlyInDark))
            AddHour(ref list, "playerinfo.rulesex.onlyindark", !sunny);
        if (proto.HasRuleEx(UniformProto.RuleEx.OnlyInSunny))
            AddHour(ref list, "playerinfo.rulesex.onlyinsunny", sunny && !weather.HasRain);
        return list;
    }

    static void AddHour(ref string list, string key, bool holds)
    {
        var line = Fill(key);
        AddLine(ref list, holds ? line : Redden(line));
    }
}
