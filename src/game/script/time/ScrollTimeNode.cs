namespace Zelk;

/// <summary>Lets time pass as in a rest.</summary>
public sealed class ScrollTimeNode : StateNode
{
    WorldTime.TimeMode timeMode = WorldTime.TimeMode.Hour;
    int time = 1;

    public override void Start() => Game.World.ScrollTime(WorldTime.ToTime(time, timeMode), true);

    protected override void Keys(NodeKeys keys)
    {
        // Older scripts count in hours.
        if (!keys.Writes)
            keys.Number("hours", ref time);
        keys.Number("time", ref time);
        keys.Choice("timeMode", ref timeMode);
    }
}
