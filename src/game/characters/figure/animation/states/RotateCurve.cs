namespace Zelk;

/// <summary>How far a turn has come over the length of its clip, for a quarter and for half a turn.</summary>
public sealed class RotateCurve : RelayState
{
    public Curve curve90 = new();
    public Curve curve180 = new();

    protected override void OnEnter(Animator animator, int layer)
    {
        if (RelayOf(animator).Exists(out var relay))
            relay.SetRorateCurves(curve90, curve180);
    }
}
