/*
 * Gathers what raises or lowers a character's statistics and hands the result to Stats.
 * UpdateModifiers is the way in and repeats CollectModifiers until hit points settle. Each round
 * empties the shared _modifiers, lets perks, diseases, blindness, held items, conditions, effects
 * and worn pieces add to it, and applies it as the final step. Until then Stats still shows the
 * round before, and the percentages and halves are worked out from that.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public sealed partial class Character
{
    /// <summary>By then a share of a share is less than one hit point.</summary>
    const int MostRounds = 8;

    /// <summary>
    /// Reused for each round, so it holds valid content only after CollectModifiers has cleared and
    /// refilled it.
    /// </summary>
    readonly Modifiers _modifiers = new();

    /// <summary>Collects anew what changes the character, again while some disease takes its share of other hit points.</summary>
    public void UpdateModifiers()
    {
        // A disease takes its percentage from hit points that already carry the last round's loss,
        // so one pass is not enough. With 100 hit points, a 20 percent disease and nothing else,
        // the rounds give 80, then 84 (100 - 16), then 84 again, which ends the loop. The limit
        // ends it when the values keep moving.
        for (var round = 0; round < MostRounds; round++)
        {
            var before = Stats.HitPoints;
            CollectModifiers();
            if (Stats.HitPoints == before)
                return;
        }
    }

    /// <summary>Final statistics change with the last step only, so whatever reads them here sees those of the time before.</summary>
    void CollectModifiers()
    {
        var m = _modifiers;
        m.Clear();
        CollectDefence(m);
        // The player's own perk helps teammates only; the player is no teammate and gets nothing
        // here.
        if (IsTeammate && Game.World.PlayerCharacter.Exists(out var player) && player.HasPerk(Perk.Leader))
        {
            m.Add(ModifyType.Agility, 1);
            m.Add(ModifyType.Endurance, 1);
        }
        CollectDiseases(m);
        if (HasPerk(Perk.SP_MeleeAddDamge))
            m.Add(ModifyType.MeleeDamage, Stats.MeleeDamage * 50 / 100);
        // BlindLeft holds the moment when blindness ends, not a duration. With 20 hours to go
        // perception loses 4; from 12 hours down it loses 2.
        if (Game.World.worldTime.Time < BlindLeft.Value)
            m.Add(ModifyType.Perception, Game.World.worldTime.Time < BlindLeft.Value - (12 * WorldTime.HourInMs) ? -4 : -2);
        // A Uniform that is merely held gives nothing; what is worn adds its share further down.
        if (MainItem[0] is not (null or Uniform))
            MainItem[0]!.CollectModifiers(m);
        if (MainItem[1] is not (null or Uniform))
            MainItem[1]!.CollectModifiersNoStack(m);
        foreach (var condition in Conditions)
            condition.CollectModifiers(m);
        foreach (var effect in Effects)
            effect.CollectModifiers(m);
        Cap?.CollectModifiersByRule(m, this);
        Armor?.CollectModifiersByRule(m, this);
        Mask?.CollectModifiersByRule(m, this);
        Rucksack?.CollectModifiersByRule(m, this);
        CollectArmorPerks(m);
        Stats.ApplyModifiers(m);
    }

    void CollectDefence(Modifiers m)
    {
        if (StunLeft > 0)
            m.Add(ModifyType.ArmorClass, -20);
        else
        {
            if (SaveAP > 0)
                m.Add(ModifyType.ArmorClass, SaveAP);
            // Adds the action points already spent: with 10 in all and 3 left, 7. If points were
            // saved, say 4, this adds 6 on top of the 4 above.
            if (HasPerk(Perk.SP_MeleeAC))
                m.Add(ModifyType.ArmorClass, Stats.ActionPoints - (SaveAP >= 1 ? SaveAP : AP));
        }
        if (HasPerk(Perk.SP_DOG_Defence))
            m.Add(ModifyType.ArmorClass, 5);
        if (ReceivedDamage.Value < 2 || !HasPerk(Perk.SP_MistAC))
            return;
        m.Add(ModifyType.DamageResistance, ReceivedDamage.Value / 4);
        m.Add(ModifyType.DamageResistanceHead, ReceivedDamage.Value / 4);
    }

    void CollectDiseases(Modifiers m)
    {
        foreach (var disease in Disease.All)
        {
            if (!HasPerk(disease.Perk))
                continue;
            // Each disease counts from the same hit points, not from what another left over: at
            // 80, diseases of 20 and 10 percent take 16 and 8. Fractions are dropped.
            if (disease.HitPointsPercent > 0)
                m.Add(ModifyType.HitPoints, -(Stats.HitPoints * disease.HitPointsPercent / 100));
            foreach (var (type, value) in disease.Changes)
                m.Add(type, value);
        }
    }

    void CollectArmorPerks(Modifiers m)
    {
        if (HasPerk(Perk.SP_MeleeArmor))
        {
            m.Add(ModifyType.DamageResistance, 4);
            m.Add(ModifyType.DamageThreshold, 1);
            m.Add(ModifyType.DamageResistanceHead, 4);
            m.Add(ModifyType.DamageThresholdHead, 1);
        }
        // Only below half of the hit points: with a maximum of 101 the half is 50, so 49 qualifies
        // and 50 does not.
        if (!HasPerk(Perk.SP_DOG_Armor2x) || HP >= Stats.HitPoints / 2)
            return;
        m.Add(ModifyType.DamageResistance, Stats.DamageResistance / 2);
        m.Add(ModifyType.DamageResistanceHead, Stats.DamageResistanceHead / 2);
        m.Add(ModifyType.DamageThreshold, Stats.DamageThreshold / 2);
        m.Add(ModifyType.DamageThresholdHead, Stats.DamageThresholdHead / 2);
    }

    /// <summary>An illness that scripts give as a perk; the stages not listed only talk.</summary>
    sealed record Disease(Perk Perk, int HitPointsPercent, params (ModifyType Type, int Value)[] Changes)
    {
        /// <summary>
        /// HitPointsPercent is a loss written as a positive number, while Changes are added as they
        /// stand and so carry their own sign.
        /// </summary>
        public static readonly Disease[] All =
        [
            new(Perk.NPC_Disease1_1, 0, (ModifyType.Sequence, -1)),
            new(Perk.NPC_Disease1_2, 20, (ModifyType.DamageThreshold, -3), (ModifyType.DamageThresholdHead, -3), (ModifyType.Sequence, -2)),
            new(Perk.NPC_Disease1_3, 20, (ModifyType.Perception, -2), (ModifyType.ActionPoints, -2), (ModifyType.ArmorClass, -6), (ModifyType.Sequence, -3)),
            new(Perk.NPC_Disease1_5, 40,
                (ModifyType.ActionPoints, -2), (ModifyType.DamageThreshold, -2), (ModifyType.DamageThresholdHead, -2), (ModifyType.ArmorClass, -10), (ModifyType.Sequence, -6)),
            new(Perk.NPC_Disease1_7, 0, (ModifyType.Science, -10)),
            new(Perk.NPC_Disease1_8, 0, (ModifyType.DamageThreshold, -5), (ModifyType.DamageThresholdHead, -5)),
            new(Perk.NPC_Disease1_9, 10, (ModifyType.ActionPoints, -1)),
            new(Perk.NPC_Disease1_10, 50, (ModifyType.ActionPoints, -4)),
            new(Perk.NPC_Disease1_11, 0, (ModifyType.Strength, -2)),
        ];
    }
}
