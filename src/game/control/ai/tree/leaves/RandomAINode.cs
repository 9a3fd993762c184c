/*
 * Draws a new number for each check and holds when prc is not below it.
 */
namespace Zelk;

/// <summary>Lets chance decide, in percent.</summary>
public sealed class RandomAINode : ConditionalNode
{
    float prc = 50;

    protected override bool CheckCondition() => prc >= Rand.Range(0, 100);

    protected override void Keys(NodeKeys keys) => keys.Number("prc", ref prc, missing: 0);
}
