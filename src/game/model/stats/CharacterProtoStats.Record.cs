/*
 * Writes the character's points, level, experience and perks to a save node and reads them back
 * into the observable values. The plain prototype fields take no part, and lasting modifications
 * are not written. Skills have methods of their own, which can also be called separately. Reading
 * sets the primaries and skills before the perks, because adding a perk may book a share of a
 * value computed from them.
 */
using JSon;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterProtoStats
{
    /// <summary>
    /// Each key stands at the number of its Primary, so the array has to keep that enum's order.
    /// </summary>
    static readonly string[] PrimaryKeys = ["strength", "perception", "endurance", "charisma", "intelligence", "agility", "luck"];

    public void Serialize(JNode node)
    {
        node["level"].AsInt = GetBaseObservable(Stat.Level).Value;
        node["xp"].AsInt = ExperiencePointsObservable.Value;
        for (var i = 0; i < PrimaryKeys.Length; i++)
            node[PrimaryKeys[i]].AsInt = GetPrimaryValue((Primary)i);
        SerializeSkills(node);
        var perks = new JArray();
        foreach (var perk in PerksObservable)
            if (perk != Perk.CutSceneAttack)
                perks.Add(new JData(perk.ToString()));
        // An empty list is left out; DeserializePerks clears the set before it looks for the list,
        // so a missing one means no perks.
        if (perks.Count > 0)
            node["perks"] = perks;
        node["freeSkillPoints"].AsInt = FreeSkillPointsObservable.Value;
        node["freeStatPoints"].AsInt = FreeStatPointsObservable.Value;
        node["freeSpecPoints"].AsInt = FreeSpecPointsObservable.Value;
        node["specLevel"].AsInt = SpecLevelObservable.Value;
    }

    public void Deserialize(JNode? node)
    {
        if (node == null)
            return;
        GetBaseObservable(Stat.Level).Set(node.IntOr("level", 0));
        ExperiencePointsObservable.Set(node.IntOr("xp", 0));
        for (var i = 0; i < PrimaryKeys.Length; i++)
            SetPrimaryValue((Primary)i, node.IntOr(PrimaryKeys[i], 0));
        DeserializeSkills(node);
        DeserializePerks(node);
        var world = Game.World;
        // The world's pending points are used only when the node has no entry of its own and a
        // world exists. A stored 0 therefore stays 0.
        FreeSkillPointsObservable.Set(node["freeSkillPoints"] != null || world == null
            ? node.IntOr("freeSkillPoints", 0)
            : TakePending(ref world._071_FIX_freeSkillPonts));
        FreeStatPointsObservable.Set(node["freeStatPoints"] != null || world == null
            ? node.IntOr("freeStatPoints", 0)
            : TakePending(ref world._071_FIX_freeStatPonts));
        FreeSpecPointsObservable.Set(node.IntOr("freeSpecPoints", 0));
        SpecLevelObservable.Set(node.IntOr("specLevel", 0));
    }

    public void SerializeSkills(JNode node)
    {
        var skills = new JObject();
        // The enum names are the keys, so renaming a skill in Stat cuts it off from existing
        // saves.
        foreach (var stat in SkillsBonus.Stats)
            skills[stat.ToString()] = new JData(GetBaseObservable(stat).Value);
        node["skills"] = skills;
    }

    public void DeserializeSkills(JNode node)
    {
        // Without a skills node the present points stay; with one, a skill missing from it falls
        // to 0.
        var skills = node["skills"];
        if (skills == null)
            return;
        foreach (var stat in SkillsBonus.Stats)
        {
            var key = stat.ToString();
            // Automatic firearms were once fired with the skill of the big guns.
            if (stat == Stat.AutomaticFirearms && skills[key] == null)
                key = nameof(Stat.BigGuns);
            GetBaseObservable(stat).Set(skills.IntOr(key, 0));
        }
    }

    void DeserializePerks(JNode node)
    {
        PerksObservable.Clear();
        if (node["perks"] is not JArray perks)
            return;
        foreach (var name in perks)
        {
            // TryParse also accepts plain numbers, whether or not a perk has them; IsDefined turns
            // away those that match none.
            if (Enum.TryParse<Perk>(name.AsString, out var perk) && Enum.IsDefined(perk))
            {
                // Lasts for one attack, but was once stored with the rest.
                if (perk != Perk.CutSceneAttack)
                    PerksObservable.Add(perk);
            }
            else
                Log.Warning($"There is no perk '{name.AsString}'; it is left out.");
        }
    }

    // Old saves kept the player's free points apart from his statistics.
    static int TakePending(ref int pending)
    {
        // A pending 12 is handed out once and leaves 0, so the next character read gets nothing
        // from it. A negative amount counts as 0.
        var points = Math.Max(pending, 0);
        pending = 0;
        return points;
    }
}
