namespace Zelk;

/// <summary>Plays the next steps a number of times, and counts in a key from 0.</summary>
public sealed class MathForEachNode : StateNode
{
    const int MostRounds = 10_000;

    string key = "FOR_ID";
    string value = "1";

    public override void Start()
    {
        var count = Number(Expand(value));
        if (count <= 0)
        {
            Cancel();
            return;
        }
        if (count > MostRounds)
            Log.Error($"{count} rounds are too many, so there are {MostRounds}: {Place}.");
        count = Math.Min(count, MostRounds);
        for (var i = 0; i < count; i++)
        {
            Owner?.AddKeyValue(key, Plain(i));
            DoneAll(false);
            // The last round is played by whoever plays this step.
            if (i < count - 1)
                Process();
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("key", ref key);
        keys.Text("value", ref value);
    }
}
