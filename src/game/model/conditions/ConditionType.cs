namespace Zelk;

/// <summary>The places of a character's conditions, in the order in which they are updated.</summary>
public enum ConditionType
{
    ToxicGas,
    Radiation,
    AlcoholAddiction,
    DrugAddiction,
    WeightPenalty,
    HungerAddiction,
    PerkEffect,
    Hallucinating,
    ZooMan,
    Rolling,
    Count,
}
