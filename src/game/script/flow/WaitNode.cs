namespace Zelk;

/// <summary>Goes on after so many seconds.</summary>
public sealed class WaitNode : TimerNode
{
    float waitTime;

    protected override float GetTime() => waitTime;

    protected override void Keys(NodeKeys keys) => keys.Number("waitTime", ref waitTime);
}
