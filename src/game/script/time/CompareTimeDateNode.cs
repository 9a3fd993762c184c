namespace Zelk;

/// <summary>Asks whether a time has passed since the beginning, or since a moment that the owner remembers.</summary>
public sealed class CompareTimeDateNode : StateNode
{
    int timeStart;
    WorldTime.TimeMode modeStart;
    string offsetValue = "";
    bool fixBadOffset;

    public override void Start()
    {
        var now = Game.World.worldTime.Time;
        var offset = ReadMoment(Owner, offsetValue);
        // The clock may have been set back since that moment.
        Done((fixBadOffset && offset > now) || now >= offset + WorldTime.ToTime(timeStart, modeStart));
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("timeStart", ref timeStart, missing: 0);
        keys.Choice("modeStart", ref modeStart);
        keys.Text("offsetValue", ref offsetValue);
        keys.Flag("fixBadOffset", ref fixBadOffset, usual: false);
    }
}
