/*
 * Start hands the target's BehaviorComponent, if it has one, to EndWith and waits. OnUpdate works
 * out the due moment afresh as offset plus time, so a change of the remembered value moves it, and
 * calls DoneAll once the clock has reached it.
 */
using System.Globalization;

namespace Zelk;

/// <summary>Goes on at a moment of world time, counted from the beginning or from a moment that somebody remembers.</summary>
public sealed class TimeDateTriggerNode : FindObjectNode
{
    int time;
    WorldTime.TimeMode mode;
    string offsetValue = "";

    public override void Start()
    {
        var target = GetObject();
        if (target != null && target.Get<BehaviorComponent>().Exists(out var behavior))
            EndWith(behavior);
        Wait();
    }

    protected override void OnUpdate()
    {
        if (Game.World.worldTime.Time >= GetOffset() + WorldTime.ToTime(time, mode))
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("time", ref time, missing: 0);
        keys.Choice("mode", ref mode);
        keys.Text("offsetValue", ref offsetValue);
        base.Keys(keys);
    }

    long GetOffset()
    {
        if (offsetValue.Length == 0)
            return 0;
        // Without an entity the offset is 0, as it is for text that is no whole number.
        var text = EntityOf(GetObject())?.GetValueOrZero(offsetValue) ?? "0";
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var offset))
            return offset;
        Log.Warning($"Failed to parse time({text})");
        return 0;
    }
}
