namespace Zelk;

/// <summary>Makes encounters of a kind, in capitals, so many percent more likely.</summary>
public sealed class EncounterAddChancePercentNode : FindObjectNode
{
    string key = "";
    int value;

    public override void Start()
    {
        if (PlayerEntity is not { } player)
            return;
        var name = "_ENC_CPR_" + key;
        player.AddKeyValue(name, Plain(Number(player.GetValue(name)) + value));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("key", ref key);
        keys.Number("value", ref value);
    }
}
