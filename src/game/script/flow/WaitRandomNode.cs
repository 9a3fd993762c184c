namespace Zelk;

/// <summary>Goes on after some seconds between two limits.</summary>
public sealed class WaitRandomNode : TimerNode
{
    float waitTimeMin;
    float waitTimeMax;

    protected override float GetTime() => Rand.Range(waitTimeMin, waitTimeMax);

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("waitTimeMin", ref waitTimeMin);
        keys.Number("waitTimeMax", ref waitTimeMax);
    }
}
