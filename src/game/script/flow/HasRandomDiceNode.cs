/*
 * Finishes with the outcome of one throw: with dice at 30, a throw of 29 succeeds and 30 fails.
 */
namespace Zelk;

/// <summary>A chance in per cent.</summary>
public sealed class HasRandomDiceNode : StateNode
{
    int dice;

    public override void Start() => Done(Rand.Range(0, 100) < dice);

    protected override void Keys(NodeKeys keys) => keys.Number("dice", ref dice);
}
