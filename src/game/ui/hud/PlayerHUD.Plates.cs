/*
 * Gives out the pool of target plates, which AddMissing creates when none is linked.
 */
namespace Zelk;

public sealed partial class PlayerHUD
{
    TargetInfoPool _targetInfoPool = null!;

    public TargetInfoPool GetTargetInfoPool => _targetInfoPool;
}
