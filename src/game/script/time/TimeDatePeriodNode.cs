namespace Zelk;

/// <summary>
/// Asks whether a time that comes again and again is now. With a key to remember it by, the answer is yes once each time.
/// </summary>
public sealed class TimeDatePeriodNode : StateNode
{
    int timeStart;
    WorldTime.TimeMode modeStart;
    int timeLen;
    WorldTime.TimeMode modeLen;
    string offsetValue = "";

    public override void Start()
    {
        var now = Game.World.worldTime.Time;
        var offset = ReadMoment(Owner, offsetValue);
        if (now < offset)
        {
            Cancel();
            return;
        }
        var start = WorldTime.ToTime(timeStart, modeStart);
        var period = start + WorldTime.ToTime(timeLen, modeLen);
        var phase = period == 0 ? now - offset : (now - offset) % period;
        var inside = period >= 0 && phase >= start;
        if (inside && offsetValue.Length > 0)
            Owner?.AddKeyValue(offsetValue, Plain(period == 0 ? 0 : now + period - (now % period)));
        Done(inside);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("timeStart", ref timeStart, missing: 0);
        keys.Choice("modeStart", ref modeStart);
        keys.Number("timeLen", ref timeLen, missing: 0);
        keys.Choice("modeLen", ref modeLen);
        keys.Text("offsetValue", ref offsetValue);
    }
}
