namespace Zelk;

/// <summary>Asks whether a time has passed since a moment that somebody remembers.</summary>
public sealed class HasTimeDateComeNode : FindObjectNode
{
    int time;
    WorldTime.TimeMode mode;
    string offsetValue = "";

    public override void Start() =>
        Done(Game.World.worldTime.Time >= ReadMoment(EntityOf(GetObject()), offsetValue) + WorldTime.ToTime(time, mode));

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("time", ref time, missing: 0);
        keys.Choice("mode", ref mode);
        keys.Text("offsetValue", ref offsetValue);
        base.Keys(keys);
    }
}
