namespace Zelk;

/// <summary>Lets a script pass once in a game.</summary>
public sealed class UniqueNode : StateNode
{
    string key = "";

    public override void Start()
    {
        if (Owner?.HasKey(key) == true)
        {
            Cancel();
            return;
        }
        Owner?.AddKey(key);
        DoneAll(false);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key);
}
