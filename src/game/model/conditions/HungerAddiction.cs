/*
 * Counts the player's hunger in whole hours of world time and turns it into penalties and damage.
 * OnUpdate notes the owner's perks and Endurance, waits until the next hour is due and adds
 * HungerPerHour for the hours gone by. At the critical level Starve counts hours towards damage,
 * and CollectModifiers, which gets no owner, works from the noted Endurance. Characters other than
 * the player are reset at each update.
 */
using JSon;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

/// <summary>Grows by the hour. The player who does not eat for long grows weak and loses health.</summary>
public sealed class HungerAddiction : Condition
{
    public const int ActiveThreshold = 1200;
    public const int CriticalThreshold = 1500;

    const int HoursPerDamage = 3;

    int _hungerDmg;
    long _processTime = InactiveTime;
    bool _glutton;
    bool _ascetic;
    int _endurance;

    public ObservableIntProperty Hunger { get; } = new(0);

    public int Value
    {
        get => Hunger.Value;
        set => Hunger.Set(Math.Clamp(value, 0, CriticalThreshold));
    }

    /// <summary>
    /// Glutton wins when both are set. From 0 to the critical 1500 it takes 15 hours at 100, 8 at
    /// 200 and 30 at 50.
    /// </summary>
    public int HungerPerHour => _glutton ? 200 : _ascetic ? 50 : 100;

    public override ConditionLevel Level => Value switch
    {
        < ActiveThreshold => ConditionLevel.Normal,
        < CriticalThreshold => ConditionLevel.Warning,
        _ => ConditionLevel.Critical,
    };

    /// <summary>Eats.</summary>
    public void Bulk(int value) => Value -= value;

    public override void OnUpdate(Character owner, long delta)
    {
        if (!owner.IsPlayer)
        {
            Reset();
            return;
        }
        _glutton = owner.HasPerk(Perk.Glutton);
        _ascetic = owner.HasPerk(Perk.Ascetic);
        _endurance = owner.Stats.Endurance;
        if (_processTime == InactiveTime)
        {
            _processTime = Now + WorldTime.HourInMs;
            return;
        }
        if (Now < _processTime)
            return;
        // The added 1 is the hour that fell due at _processTime itself: with 2 further steps,
        // hours is 3.
        var hours = Game.World.worldTime.GetSteps(_processTime, WorldTime.HourInMs) + 1;
        // Multiplied as long and capped before the cast, so that a long leap in time cannot
        // overflow.
        Value = (int)Math.Min(Value + ((long)HungerPerHour * hours), CriticalThreshold);
        // Moves on by whole hours and not to Now, so that the hour already begun still counts.
        _processTime += hours * WorldTime.HourInMs;
        if (Level == ConditionLevel.Critical)
            Starve(owner, hours);
        if (Level != ConditionLevel.Normal)
            Game.World.TutorialController.HandleEvent(TutorialEvent.BecomeHunger);
    }

    public void Reset()
    {
        Value = 0;
        _hungerDmg = 0;
        _processTime = InactiveTime;
        _glutton = _ascetic = false;
    }

    public override void CollectModifiers(Modifiers m)
    {
        if (Level != ConditionLevel.Critical)
            return;
        m.Add(ModifyType.Strength, -1);
        m.Add(ModifyType.Endurance, -1);
        // Endurance 6 gives -30, and 0 still gives -1.
        m.Add(ModifyType.HealingRate, -Math.Max(5 * _endurance, 1));
    }

    public override void Serialize(JNode node)
    {
        if (Hunger.Value != -1)
            node["hunger"].AsInt = Hunger.Value;
        WriteTime(node, "hungerTimer", _processTime, unless: InactiveTime);
        if (_hungerDmg != -1)
            node["hungerDmg"].AsInt = _hungerDmg;
    }

    public override void Deserialize(JNode node)
    {
        if (node["hunger"].Exists(out var hunger))
            Hunger.Set(hunger.AsInt);
        ReadTime(node, "hungerTimer", ref _processTime);
        node.Read("hungerDmg", ref _hungerDmg);
    }

    void Starve(Character owner, int hours)
    {
        // Hours gather over several updates; at 3 or more one HungerDamage call follows and the
        // count starts again.
        _hungerDmg += hours;
        if (_hungerDmg < HoursPerDamage)
            return;
        owner.HungerDamage(1);
        _hungerDmg = 0;
    }
}
