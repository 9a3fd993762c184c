namespace Zelk;

public sealed class WaitNode : TimerNode
{
    float waitTime;

    protected override float GetTime() => waitTime;

    protected override void Keys(NodeKeys keys) => keys.Number("waitTime", ref waitTime);
}
