/*
 * Sets up RiskAddiction for alcohol with a length of 24 hours and a perk as protection. While
 * IsCraving holds, it takes one point each from Agility and Charisma.
 */
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk;

public sealed class AlcoholAddiction() : RiskAddiction("alcoTimer", "alocRisk")
{
    protected override long Length => 24 * WorldTime.HourInMs;

    protected override Perk Protection => Perk.SP_NoAlcoAddiction;

    /// <summary>The morning after begins at once.</summary>
    public void SetHangover() => _processTime = Now - (12 * WorldTime.HourInMs);

    public override void CollectModifiers(Modifiers m)
    {
        if (!IsCraving)
            return;
        m.Add(ModifyType.Agility, -1);
        m.Add(ModifyType.Charisma, -1);
    }

    protected override string Report(int risk, int dice) => $"Bulk Aloc: risk{risk}% dice{dice}";
}
