/*
 * Sets up RiskAddiction for drugs with a length of 36 hours, a perk as protection and its own base
 * risk. While IsCraving holds, it takes one point each from Strength, Perception and ActionPoints.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public sealed class DrugAddiction() : RiskAddiction("drugTimer", "drugRisk")
{
    protected override long Length => 36 * WorldTime.HourInMs;

    protected override Perk Protection => Perk.SP_NoDrugAddiction;

    public override void CollectModifiers(Modifiers m)
    {
        if (!IsCraving)
            return;
        m.Add(ModifyType.Strength, -1);
        m.Add(ModifyType.Perception, -1);
        m.Add(ModifyType.ActionPoints, -1);
    }

    /// <summary>
    /// The perk doubles the base risk from 7 to 14.
    /// </summary>
    protected override int BaseRisk(Character owner) => owner.HasPerk(Perk.MorphineDoctor) ? 14 : 7;

    protected override string Report(int risk, int dice) => $"Bulk Drug: risk{risk}%, dice{dice}";
}
