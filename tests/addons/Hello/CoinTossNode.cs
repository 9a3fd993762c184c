using Zelk;
using Zelk.Engine;

namespace Hello;

/// <summary>A step for scripts: goes on with the first of two, or with the second.</summary>
public sealed class CoinTossNode : StateNode
{
    public override void Start() => Done(Rand.Range(0, 2) == 0);
}
