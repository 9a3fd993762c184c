/*
 * Builds the rich text that describes an item out of its prototype and the party member currently
 * selected. GetItemDesc chooses the parts by the kind of item and hands them back as two columns
 * or joined into one string. The Tell methods supply those parts, and Fill puts values into
 * localized templates. Nothing is kept between calls, so the text has to be built again once the
 * item or the selected member changes.
 */
namespace Zelk;

/// <summary>What there is to tell about an item. Whatever the party member on show does not live up to stands out in red.</summary>
static partial class ItemTexts
{
    const string Red = "ff0000ff";

    public static string GetItemDesc(Item item)
    {
        GetItemDesc(item, out var columnLeft, out var columnRight);
        var proto = item.Prototype;
        return string.Concat(proto == null ? "" : proto.Description, "\n<size=4>\n</size>", columnLeft, columnRight, "</color>");
    }

    /// <summary>Only weapons have enough to tell for two columns.</summary>
    public static void GetItemDesc(Item item, out string columnLeft, out string columnRight)
    {
        (columnLeft, columnRight) = ("", "");
        // Without a prototype both columns stay the empty strings set above, so callers can join
        // them without a null check.
        var proto = item.Prototype;
        if (proto == null)
            return;
        var reader = CharacterSelectorHUD.GetCurrent();
        var text = Section("playerinfo.effect", ListModifiers(proto.Modifiers));
        // A kind that is not listed here gets two empty columns.
        switch (item)
        {
            case Weapon weapon:
                columnLeft = text + TellSkill(weapon);
                columnRight = TellUse(weapon, reader);
                break;
            case Uniform uniform:
                columnLeft = text + TellUniform(uniform.Prototype!, reader);
                break;
            case Explosive explosive:
                columnLeft = text + TellExplosive(explosive);
                break;
            case Ammo ammo:
                // Maps a modifier of -100 to 100 onto 100 down to 0: 0 gives 100 - 50 = 50, and 50
                // gives 100 - 75 = 25. The cast cuts off the fraction before the subtraction.
                columnLeft = text + Fill("playerinfo.ammoresistance", 100 - (int)((ammo.Prototype!.ResistanceMod + 100) / 200f * 100f));
                break;
            case Consumable consumable:
                columnLeft = text + TellConsumable(consumable.Prototype!, reader);
                break;
        }
    }

    public static void GetModifiersDesc(IEnumerable<Modifier> modifiers, ref string desc)
    {
        foreach (var modifier in modifiers)
            AddLine(ref desc, Line(modifier));
    }

    /// <summary>
    /// Breaks the line even before the first entry, so a list begins below the title that Section
    /// gives it. AddNext differs: its first entry gets no separator.
    /// </summary>
    public static void AddLine(ref string s, string next) => s = $"{s}\n {next}";

    public static void AddNext(ref string s, string next) => s = s.Length == 0 ? next : $"{s}, {next}";

    static string ListModifiers(IEnumerable<Modifier> modifiers)
    {
        // Stays empty when there are no modifiers, which is how Section knows to leave out the
        // title too.
        var list = "";
        GetModifiersDesc(modifiers, ref list);
        return list;
    }

    static string Line(Modifier modifier) =>
        Fill("playerinfo.modifier", LocalizationBindings.GetModifierValue(modifier.Type, modifier.Value), NameOf(modifier.Type));

    static string NameOf(Modifier.ModifyType type) => Localization.Localize(LocalizationBindings.GetModifierName(type));

    static string Fill(string key, params ReadOnlySpan<object?> values) => Game.Format(Localization.Localize(key), values);

    /// <summary>A list under its title; nothing when there is nothing in it.</summary>
    static string Section(string key, string list) => list.Length == 0 ? "" : Fill(key, list);

    static string Redden(string text) => $"<color=#{Red}>{text}</color>";

    static string TellExplosive(Explosive explosive)
    {
        var proto = explosive.Prototype!;
        // A timer below 1 adds no text; damage and radius are told either way.
        var armed = explosive.m_Timer >= 1 ? Localization.Localize("playerinfo.timertnt") : "";
        return armed + Fill("playerinfo.damage", proto.DamageMin, proto.DamageMax) + Fill("playerinfo.radius", proto.Reach);
    }
}
