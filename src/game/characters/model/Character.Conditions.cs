/*
 * Gives typed access to the conditions of a character, which sit in one array indexed by
 * ConditionType. The enum and NewConditions must agree on the order.
 */
namespace Zelk;

public sealed partial class Character
{
    /// <summary>One of each kind, in the order of <see cref="ConditionType"/>.</summary>
    public Condition[] Conditions { get; }

    /// <summary>
    /// The cast yields null when another kind sits in this place, so with null-checking callers a
    /// wrong order shows up as a condition that does nothing, not as an error.
    /// </summary>
    public Toxic? Toxic => Conditions[(int)ConditionType.ToxicGas] as Toxic;

    public Radiation? Radiation => Conditions[(int)ConditionType.Radiation] as Radiation;

    public AlcoholAddiction? AlcoholAddiction => Conditions[(int)ConditionType.AlcoholAddiction] as AlcoholAddiction;

    public DrugAddiction? DrugAddiction => Conditions[(int)ConditionType.DrugAddiction] as DrugAddiction;

    public WeightPenalty? WeightPenalty => Conditions[(int)ConditionType.WeightPenalty] as WeightPenalty;

    public HungerAddiction? HungerAddiction => Conditions[(int)ConditionType.HungerAddiction] as HungerAddiction;

    public PerkEffect? PerkEffect => Conditions[(int)ConditionType.PerkEffect] as PerkEffect;

    public Hallucinating? Hallucinating => Conditions[(int)ConditionType.Hallucinating] as Hallucinating;

    public ZooMan? ZooMan => Conditions[(int)ConditionType.ZooMan] as ZooMan;

    public Rolling? Rolling => Conditions[(int)ConditionType.Rolling] as Rolling;

    /// <summary>
    /// Makes new objects at each call, so two arrays never share the state of a condition.
    /// </summary>
    static Condition[] NewConditions() =>
    [
        new Toxic(), new Radiation(), new AlcoholAddiction(), new DrugAddiction(), new WeightPenalty(),
        new HungerAddiction(), new PerkEffect(), new Hallucinating(), new ZooMan(), new Rolling(),
    ];
}
