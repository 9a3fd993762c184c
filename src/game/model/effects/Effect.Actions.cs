/*
 * Carries out the timed deeds of an effect on a character, such as healing, radiation or hunger.
 * Apply picks the applyers that fell due after the last acting pass and hands each to Act, which
 * switches on the type and asks GetApplyerValue where an amount is needed. _processTime must hold
 * the start before Apply runs, as Begin sees to; _applyTime keeps the time of a pass in which
 * something fell due.
 */
using static Zelk.CharacterStats;
using static Zelk.EffectApplyer;

namespace Zelk;

public sealed partial class Effect
{
    /// <summary>Does what has fallen due since the last time, each thing once.</summary>
    public void Apply(CharacterComponent characterComponent, CharacterComponent? initiator)
    {
        // Stands before the early return, so that an effect with modifiers alone still raises its
        // activation events.
        CheckActivity();
        var applyers = Proto.Applyers;
        if (applyers.Length == 0)
            return;
        var now = Now;
        var last = _applyTime;
        var skill = 0;
        foreach (var applyer in applyers)
        {
            var due = _processTime + applyer.Delay;
            // Acts when last < due <= now. Begun at 1000 with a delay of 500, it is due at 1500: a
            // pass at 1500 with last at 1200 acts, and the next finds last at 1500 and skips it.
            if (now < due || last >= due)
                continue;
            if (_applyTime != now)
            {
                // Marked first: what it does may move the clock, which comes here again.
                _applyTime = now;
                skill = (initiator == null ? characterComponent : initiator).Character.Stats.FirstAid;
            }
            Act(characterComponent, applyer, skill);
        }
    }

    public int GetApplyerValue(CharacterComponent characterComponent, EffectApplyer e, int skill)
    {
        var value = e.Value;
        // The log has told of it when the effect was read.
        if (value.Length < e.LeastValues)
            return 0;
        switch (e.ValueType)
        {
            case ApplyerValueType.Number:
                return value[0];
            case ApplyerValueType.RandomMinMax:
                // Range is taken to leave out its upper bound, so the + 1 lets value[1] itself
                // come up; ChooseOne relies on the same rule for its index.
                return Rand.Range(value[0], value[1] + 1);
            case ApplyerValueType.ChooseOne:
                return value[Rand.Range(0, value.Length)];
            case ApplyerValueType.BySkill:
                // Multiplies before the whole-number division, which would otherwise give 0 for
                // any skill below 100. Values 10 and 30 with skill 50 give 10 + 20 * 50 / 100 =
                // 20.
                return value[0] + ((value[1] - value[0]) * Math.Clamp(skill, 0, 100) / 100);
            default:
                return 0;
        }
    }

    /// <summary>
    /// Either perk adds a fifth, and both together add no more. The division drops fractions: 10
    /// becomes 12, but 4 stays 4.
    /// </summary>
    public int ApplyMealPerk(CharacterComponent cc, int value) =>
        cc.HasPerk(Perk.SP_Hunger) || cc.HasPerk(Perk.SP_DOG_Meal) ? value + (value * 20 / 100) : value;

    public int ApplyHungerPerk(CharacterComponent cc, int value) => cc.HasPerk(Perk.SP_Hunger) ? value + (value * 20 / 100) : value;

    void Act(CharacterComponent cc, EffectApplyer e, int skill)
    {
        var character = cc.Character;
        switch (e.Type)
        {
            case ApplyerType.Health:
                cc.Heal(GetApplyerValue(cc, e, skill), true);
                break;
            case ApplyerType.Radiation when character.Radiation is { } radiation:
                radiation.Value += GetApplyerValue(cc, e, skill);
                break;
            case ApplyerType.Toxic:
                character.Toxic?.Apply(GetApplyerValue(cc, e, skill));
                break;
            case ApplyerType.Hunger when character.HungerAddiction is { } hunger:
                // Hunger and Meal scale with the eater's own Outdoorsman, not with the FirstAid
                // passed in as skill.
                hunger.Value += ApplyHungerPerk(cc, GetApplyerValue(cc, e, character.Stats.Outdoorsman));
                break;
            case ApplyerType.AntiDrug:
                character.DrugAddiction?.Anti();
                break;
            case ApplyerType.AntiAlco:
                character.AlcoholAddiction?.Anti();
                break;
            case ApplyerType.JetVirus:
                Game.World.Services.ApplyAchievement("SUPERHUMAN_1", 1);
                Game.World.Msg(true, "notification.jetvirus");
                character.GetProtoStats()?.FreeStatPointsObservable.Inc(1);
                break;
            case ApplyerType.AntiBlind:
                character.BlindLeft.Set(0);
                break;
            case ApplyerType.Hallucinating:
                character.Hallucinating?.Bulk();
                break;
            case ApplyerType.ZooMan:
                character.ZooMan?.Bulk();
                break;
            case ApplyerType.Meal:
                cc.Heal(ApplyMealPerk(cc, GetApplyerValue(cc, e, character.Stats.Outdoorsman)), true);
                break;
            case ApplyerType.Hangover:
                character.AlcoholAddiction?.SetHangover();
                break;
            case ApplyerType.Amnesia:
                character.Amnesia();
                break;
        }
    }
}
