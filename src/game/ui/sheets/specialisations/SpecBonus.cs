using System.Globalization;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>What some specialisations give once, to whoever learns them.</summary>
static class SpecBonus
{
    /// <summary>Says that a character has had the bonuses of all that it brought along.</summary>
    const string Compensated = "___PERK_KOMPESATED";

    const string Meeting = "_ENC_CPR_";

    public static void Apply(Character character, Perk perk)
    {
        switch (perk)
        {
            case Perk.SP_MasterMelee:
                Train(character, Skill.Unarmed);
                Train(character, Skill.MeleeWeapons);
                break;
            case Perk.SP_Doc: Train(character, Skill.FirstAid); break;
            case Perk.SP_MasterPisol: Train(character, Skill.SmallGuns); break;
            case Perk.SP_MasterRifle: Train(character, Skill.BigGuns); break;
            case Perk.SP_MasterAuto: Train(character, Skill.AutomaticFirearms); break;
            case Perk.SP_Rest: Train(character, Skill.Outdoorsman); break;
            case Perk.SP_Wanderer:
                Meet(character, "CARAVAN", 10);
                Meet(character, "CARAVAN_2", 10);
                Meet(character, "TRADERS", 10);
                break;
            case Perk.SP_Hunting: Meet(character, "HUNT", 50); break;
        }
    }

    /// <summary>Gives the bonuses of all that the character came with, once in its life.</summary>
    public static void Compensate(Character character)
    {
        if (Number(character, Compensated) != 0)
            return;
        foreach (var perk in character.GetProtoStats()!.PerksObservable.ToArray())
            Apply(character, perk);
        character.AddKeyValue(Compensated, "1");
    }

    /// <summary>Companions learn some in vain, since the rules only ask the player.</summary>
    public static bool Helps(CharacterComponent learner, Perk perk) => !learner.IsTeamMate || perk is not (Perk.SP_Wanderer or Perk.SP_Hunting
        or Perk.SP_Craft or Perk.SP_Bookman or Perk.SP_BarterDiscount or Perk.SP_NoDrugAddiction or Perk.SP_NoAlcoAddiction or Perk.SP_ToxicHeal
        or Perk.SP_ToxicRadResistance);

    static void Train(Character character, Skill skill) => character.GetProtoStats()!.AddSkilBonus(skill, 10);

    /// <summary>Makes a kind of meeting on journeys more likely, in percent.</summary>
    static void Meet(Character character, string kind, int more) =>
        character.AddKeyValue(Meeting + kind, (Number(character, Meeting + kind) + more).ToString(CultureInfo.InvariantCulture));

    static int Number(Character character, string key) =>
        int.TryParse(character.GetValueOrZero(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
