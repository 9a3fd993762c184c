/*
 * Works out what a dose of radiation does to the body. Process turns the dose into a stage, and
 * the stage decides damage, message and, through CollectModifiers, the loss of stats. OnUpdate
 * calls Process when the timer is due, so a dose that changes between attacks leaves the stage and
 * its penalties as they were.
 */
using static Zelk.Modifier;

namespace Zelk;

public sealed partial class Radiation
{
    /// <summary>
    /// Indexed by the number of the State, so rows must stay in the enum's order and a new state
    /// needs its own row. A row holds the whole penalty of its stage and is not added to the rows
    /// before it.
    /// </summary>
    static readonly (ModifyType Type, int Value)[][] Weakness =
    [
        [],
        [(ModifyType.Strength, -1)],
        [(ModifyType.HealingRate, -6), (ModifyType.Strength, -1), (ModifyType.Agility, -1)],
        [(ModifyType.HealingRate, -10), (ModifyType.Strength, -2), (ModifyType.Endurance, -1), (ModifyType.Agility, -2)],
        [
            (ModifyType.HealingRate, -20), (ModifyType.Strength, -4), (ModifyType.Perception, -3), (ModifyType.Endurance, -3),
            (ModifyType.Charisma, -3), (ModifyType.Intelligence, -1), (ModifyType.Agility, -5),
        ],
        [
            (ModifyType.HealingRate, -24), (ModifyType.Strength, -6), (ModifyType.Perception, -5), (ModifyType.Endurance, -5),
            (ModifyType.Charisma, -5), (ModifyType.Intelligence, -3), (ModifyType.Agility, -6),
        ],
    ];

    /// <summary>One attack of sickness. It never lowers the dose.</summary>
    public void Process(Character owner)
    {
        // Upper bounds are exclusive: a dose of 299 gives State_300, but 300 already gives
        // State_500.
        radState = _value switch
        {
            < ActiveThreshold => State.State_None,
            < 300 => State.State_300,
            < 500 => State.State_500,
            < 600 => State.State_600,
            < 1000 => State.State_1000,
            _ => State.State_Max,
        };
        // The stage is stored before this exit, so a dose that has sunk below the threshold also
        // ends the penalties.
        if (radState == State.State_None)
            return;
        PlayVomitAnim(owner);
        var damage = radState switch
        {
            State.State_600 => 5,
            State.State_1000 => 15,
            State.State_Max => 20,
            _ => 0,
        };
        // The two mildest stages do no damage and always show their message; the others show it
        // only if RadiationDamage returns true. The key counts one above the state, so State_300,
        // which is 1, reads condition.radiation_msg2.
        if (damage == 0 || owner.RadiationDamage(damage))
            Msg("condition.radiation_msg" + ((int)radState + 1));
    }

    public override void CollectModifiers(Modifiers m)
    {
        foreach (var (type, value) in Weakness[(int)radState])
            m.Add(type, value);
    }

    public void Msg(string key) => Game.World.Msg(true, key);

    public void PlayVomitAnim(Character owner)
    {
        // The animation is only for show: damage and message follow even if the player is busy and
        // it is left out.
        var player = Game.World.PlayerCharacter;
        if (player != null && !player.IsDead && player.InIdleState)
            player.PlayAnim("Idle_Vomit");
    }
}
