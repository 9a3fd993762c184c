namespace Zelk;

/// <summary>Gives a lock a code of four digits, which the player may find out. One key always means the same code.</summary>
public sealed class GenPinLockerNode : FindObjectNode
{
    const int Least = 1111;
    const int Most = 9999;

    string key = "";

    public override void Start()
    {
        if (PlayerEntity is not { } player)
            return;
        var code = Number(player.GetValue(key));
        if (code == 0)
            player.AddKeyValue(key, Plain(code = Rand.Range(Least, Most)));
        if (EntityOf(GetObject()) is Locker locker)
            locker.pinCode = code;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("key", ref key);
        base.Keys(keys);
    }
}
