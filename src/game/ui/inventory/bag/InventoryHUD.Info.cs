/*
 * Works out and writes the figures of the member on show. InvalidateInfo is the common entry after
 * any change to items: it brings weight and modifiers up to date first, then rewrites attributes,
 * load, conditions, derived values and weapons from them. Colored compares a current value with
 * the member's own one, and Paint wraps a text in a colour tag. Fill puts values into a localized
 * text.
 */
using static Zelk.CharacterStats;

namespace Zelk;

// The figures of the member on show. What equipment has raised is green, what it has lowered is red.
public sealed partial class InventoryHUD
{
    const string StatsFormat = "<b>{0}</b>: {1}\n";
    const string StatsFormatZh = "{0}: {1}\n";

    const string Raised = "00ff00ff";
    const string Lowered = "ff0000ff";
    /// <summary>
    /// Written without the number sign, which Paint puts in front.
    /// </summary>
    const string Warning = "EAD94EFF";
    const string Danger = "bd250cff";

    /// <summary>
    /// The order here is the order of the lines on screen.
    /// </summary>
    static readonly (string Key, Stat Stat)[] Primaries =
    [
        ("stats.strength", Stat.Strength),
        ("stats.endurance", Stat.Endurance),
        ("stats.agility", Stat.Agility),
        ("stats.intelligence", Stat.Intelligence),
        ("stats.perception", Stat.Perception),
        ("stats.charisma", Stat.Charisma),
        ("stats.luck", Stat.Luck),
    ];

    public Label PlayerInfoL = null!;

    /// <summary>In place of it for Chinese, which has no bold letters.</summary>
    public Label PlayerInfoLZh = null!;

    public Label PlayerInfoR = null!;
    public Label PlayerInfoB = null!;

    /// <param name="forceReset">Puts a crafted thing into the backpack too.</param>
    public void InvalidateInfo(bool forceReset)
    {
        Pile.Sync();
        var component = CurrentCharacter;
        var member = component.Character;
        // Weight comes before the modifiers and the penalty, which are then worked out from the
        // current load.
        member.Inventory.InvalidateWeight();
        member.UpdateModifiers();
        // Who has laid down a burden is quicker at once, and not with the next step of the clock.
        member.WeightPenalty?.Update(member, 0);
        // Needed again, since the penalty may just have changed and the figures below read the
        // modified stats.
        member.UpdateModifiers();
        Backpack.InvalidateWeight(false);
        Ground.InvalidateWeight(false);
        ShowPrimaries(member);
        ShowCarriedWeight(member);
        InvalidateCharacterConditions();
        // Called here as well, because the conditions return early when their own figures are
        // unchanged, while armour may have altered resistances.
        ShowDerived(component);
        ShowWeapons(member);
        // Comes after the figures are written.
        if (forceReset)
            ResetCraftItem();
        OnInventoryInvalidated(this, forceReset);
    }

    static string Fill(string key, params ReadOnlySpan<object?> values) => Game.Format(Localization.Localize(key), values);

    static string Colored(Character member, Stat stat)
    {
        var final = member.Stats.GetValue(stat).Value;
        // Without stats of its own to compare with, a member's final value stands for both, so
        // nothing counts as raised or lowered. With 5 of its own and 7 in the end, the pair passed
        // on is 7 and 5.
        var initial = member.GetProtoStats() is { } own ? own.GetValueObservable(stat).Value : final;
        return GameUtils.GetColorValue(final, initial, Raised, Lowered);
    }

    static string Paint(string text, string color) => $"<color=#{color}>{text}</color>";

    void ShowPrimaries(Character member)
    {
        // Only one of the two labels is active, and only that one gets the text.
        var chinese = Localization.GetDetectLanguage() == "zh";
        PlayerInfoL.SceneObject.SetActive(!chinese);
        PlayerInfoLZh.SceneObject.SetActive(chinese);
        var format = chinese ? StatsFormatZh : StatsFormat;
        (chinese ? PlayerInfoLZh : PlayerInfoL).Text = string.Concat(Primaries.Select(x => Game.Format(format, Localization.Localize(x.Key), Colored(member, x.Stat))));
    }

    void ShowCarriedWeight(Character member)
    {
        var (total, stats) = (member.TotalWeight, member.Stats);
        var carried = Fill("playerinfo.totalweight_value", Game.GramsToKg(total));
        // With a limit of 20000 g and a maximum of 30000 g, 20000 stays plain, 25000 turns yellow
        // and 31000 red.
        if (total > stats.CarryWeight)
            carried = Paint(carried, total > stats.MaxCarryWeight ? Danger : Warning);
        PlayerInfoB.Text = Fill("playerinfo.totalweight", carried, Fill("playerinfo.totalweight_value", Game.GramsToKg(stats.CarryWeight)));
        // The cast keeps the fraction, and the lower bound of 1 avoids a division by zero. An
        // overloaded member gives more than 1, such as 1.25 for 25000 of 20000.
        if (_weightBar != null)
            _weightBar.Value = total / (float)Math.Max(1, stats.CarryWeight);
    }

    void ShowDerived(CharacterComponent component)
    {
        var member = component.Character;
        // Nothing is put between the pieces, so any line break has to come from the localized
        // texts.
        PlayerInfoR.Text = string.Concat(
            Fill("playerinfo.exppoints", member.GetProtoStats()?.ExperiencePointsObservable.Value ?? 0, Game.World.GetNextLevelXP(component)),
            Fill("playerinfo.hitpoints", Math.Max(member.HP, 0), Colored(member, Stat.HitPoints)),
            Fill("playerinfo.actionpoints", Colored(member, Stat.ActionPoints)),
            Fill("playerinfo.armorclass", component.DodgeClass),
            Fill("playerinfo.dmgthreshold", Colored(member, Stat.DamageThreshold), Colored(member, Stat.DamageThresholdHead)),
            Fill("playerinfo.dmgresistance", Colored(member, Stat.DamageResistance), Colored(member, Stat.DamageResistanceHead)),
            Fill("playerinfo.radresistance", Colored(member, Stat.RadiationResistance)),
            Fill("playerinfo.toxresistance", Colored(member, Stat.ToxicResistance)));
    }
}
