/*
 * Turns the perk flags that OnUpdate last stored into stat modifiers. CollectModifiers has no
 * owner at hand, so a perk gained or lost counts only after the next update. The blocks are
 * independent, so a character with several perks gets the entries of each. Perks that depend on
 * company go through CollectCompany, which asks the world for the team at the moment of
 * collecting.
 */
using static Zelk.Modifier;

namespace Zelk;

public sealed partial class PerkEffect
{
    /// <summary>
    /// Kept between calls so that collecting needs no new list; its content is current only right
    /// after CollectCompany has had it filled.
    /// </summary>
    readonly List<CharacterComponent> mates = [];

    public override void CollectModifiers(Modifiers m)
    {
        if (_lonewolf || _leader)
            CollectCompany(m);
        if (_rojo)
        {
            m.Add(ModifyType.DamageResistance, 6);
            m.Add(ModifyType.DamageResistanceHead, 6);
        }
        if (_chaos)
        {
            m.Add(ModifyType.Strength, 1);
            m.Add(ModifyType.Endurance, 1);
        }
        if (_possessed)
        {
            m.Add(ModifyType.Strength, 1);
            m.Add(ModifyType.Intelligence, -1);
            m.Add(ModifyType.Charisma, -1);
        }
        if (_morphineDoctor)
        {
            m.Add(ModifyType.FirstAid, 10);
            m.Add(ModifyType.Intelligence, 1);
        }
        if (_cannibal)
        {
            m.Add(ModifyType.Outdoorsman, 15);
            m.Add(ModifyType.Charisma, -2);
        }
        if (_glutton)
            m.Add(ModifyType.Endurance, 2);
        if (_childProdigy)
        {
            m.Add(ModifyType.Perception, 1);
            m.Add(ModifyType.Charisma, 1);
            m.Add(ModifyType.Intelligence, 1);
        }
        if (_pathfinder && _luck <= 2)
            m.Add(ModifyType.CriticalChance, 3);
        if (_sexappeal != 0)
        {
            // Only the sign counts: 1 and 5 both give 2 Charisma and 15 Barter.
            m.Add(ModifyType.Charisma, _sexappeal > 0 ? 2 : -2);
            m.Add(ModifyType.Barter, _sexappeal > 0 ? 15 : -15);
        }
    }

    void CollectCompany(Modifiers m)
    {
        Game.World.GetAllTeamMatesNoAlloc(mates);
        // Only human mates spoil the solitude, so somebody with just a non-human companion still
        // gets the bonus below.
        if (_lonewolf && CountHumanTeamMates(mates) > 0)
        {
            m.Add(ModifyType.Perception, -2);
            m.Add(ModifyType.Outdoorsman, -20);
            m.Add(ModifyType.Sequence, -7);
        }
        else if (_lonewolf)
        {
            m.Add(ModifyType.Perception, 2);
            m.Add(ModifyType.Sequence, 5);
            m.Add(ModifyType.CarryWeight, 10000);
        }
        if (!_leader || mates.Count == 0)
            return;
        // Here all mates count, human or not: three of them give 21 Speech, 15 FirstAid and 15
        // Barter, and cost 3 Perception and 3 Agility.
        m.Add(ModifyType.Speech, 7 * mates.Count);
        m.Add(ModifyType.FirstAid, 5 * mates.Count);
        m.Add(ModifyType.Barter, 5 * mates.Count);
        m.Add(ModifyType.Perception, -mates.Count);
        m.Add(ModifyType.Agility, -mates.Count);
    }
}
