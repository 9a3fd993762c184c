/*
 * Advances a character with the world clock and carries out what conditions do to it. Tick updates
 * conditions and active items; the damage methods share ConditionDamage, which caps the loss,
 * while ApplyRadiation and ApplyToxic reduce a dose by resistance before passing it on. Amnesia
 * turns learned values back into free points.
 */
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class Character
{
    /// <summary>One step of the world clock, in seconds.</summary>
    public void Tick(float delta)
    {
        if (IsTeammateOrPlayer)
        {
            // A step of 0.25 gives 250; fractions of a millisecond are cut off, and the clamp
            // keeps a huge step from overflowing the int.
            var milliseconds = (int)Math.Clamp(delta * 1000d, int.MinValue, int.MaxValue);
            foreach (var condition in Conditions)
                condition.Update(this, milliseconds);
        }
        foreach (var item in MainItem)
        {
            if (item is not ActiveItem active)
                continue;
            active.EntityComponent = EntityComponent;
            active.UpdateActive(delta);
        }
        UpdateModifiers();
        // Negative damage would lift HP above Stats.HitPoints.
        if (ReceivedDamage.Value < 0)
            ReceivedDamage.Set(0);
    }

    public bool RadiationDamage(int damage) => ConditionDamage("notification.battle.damage_radiation", damage, Stats.HitPoints);

    public void ToxicDamage(int damage) => ConditionDamage("notification.battle.damage_toxic", damage, Stats.HitPoints);

    /// <summary>Hunger never takes the last hit point.</summary>
    public void HungerDamage(int damage) => ConditionDamage("notification.battle.damage_hunger", damage, Stats.HitPoints - 1);

    public void ToxicHeal(int heal)
    {
        var left = ReceivedDamage.Value - heal;
        ReceivedDamage.Set(Math.Max(left, 0));
        if (left < 0)
            return;
        Game.World.Msg(true, "notification.battle.heal_toxic", heal);
        if (heal > 0 && EntityComponent is CharacterComponent component && component != null)
            component.Words.Popup("+" + heal, Tone.Healing);
    }

    /// <summary>Takes a dose, less what the character withstands.</summary>
    public void ApplyRadiation(float value, float threshold)
    {
        // Resistance 25 turns a value of 8 into 75 * 0.01 * 8 = 6. The cap at 100 keeps high
        // resistance from making the dose negative.
        var dose = (100 - Math.Min(Stats.RadiationResistance, 100)) * 0.01f * value;
        Radiation?.Apply(dose, threshold);
        if (dose > 0 && IsPlayer)
            Game.World.TutorialController.HandleEvent(TutorialEvent.RadiationTaken);
    }

    public void ApplyToxic(float value, float threshold)
    {
        var dose = (100 - Math.Min(Stats.ToxicResistance, 100)) * 0.01f * value;
        Toxic?.Apply(dose, threshold);
        if (dose > 0 && IsPlayer)
            Game.World.TutorialController.HandleEvent(TutorialEvent.PoisonTaken);
    }

    /// <summary>Forgets all that was learned and gives the points back.</summary>
    public void Amnesia()
    {
        ReceivedDamage.Set(0);
        if (GetProtoStats() is not { } stats)
            return;
        foreach (var primary in PrimaryToStatBinding.Keys)
        {
            // A primary falls back to 1, not 0, so a value of 5 returns 4 points.
            stats.FreeStatPointsObservable.Inc(stats.GetPrimaryValue(primary) - 1);
            stats.SetPrimaryValue(primary, 1);
        }
        foreach (var skill in SkillToStatValueBinding.Keys)
        {
            stats.FreeSkillPointsObservable.Inc(stats.GetSkillBonus(skill));
            stats.SetSkillBonus(skill, 0);
        }
        var level = stats.SpecLevelObservable.Value;
        // Level 4 returns 4 * 3 / 2 = 6 points, the sum of 1 + 2 + 3; level 1 returns none.
        stats.FreeSpecPointsObservable.Inc(level * (level - 1) / 2);
        stats.SpecLevelObservable.Set(1);
        // Depends on the order of the Perk enum. The matches are copied first, because a set can't
        // be changed while a query still reads it.
        stats.PerksObservable.ExceptWith([.. stats.PerksObservable.Where(x => x is >= Perk.SP_MasterMelee and <= Perk.SP_DOG_Bulletproof)]);
    }

    bool ConditionDamage(string message, int damage, int most)
    {
        // With 50 hit points and 45 lost, 10 damage becomes 5; hunger, whose limit is then 49,
        // gets only 4.
        damage = Math.Min(damage, most - ReceivedDamage.Value);
        if (damage <= 0)
            return false;
        Game.World.Msg(true, message, damage);
        ReceivedDamage.Set(ReceivedDamage.Value + damage);
        if (EntityComponent is CharacterComponent component && component != null)
            component.Words.Popup("-" + damage, Tone.Harm);
        return true;
    }
}
