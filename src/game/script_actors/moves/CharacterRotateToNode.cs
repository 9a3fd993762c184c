/*
 * Makes a character look at the owner or at a named object, whose name is first parsed with that
 * character as the reader.
 */
namespace Zelk;

/// <summary>Turns somebody towards a place or another; without a name, towards the owner.</summary>
public sealed class CharacterRotateToNode : FindObjectNode
{
    string pointName = "";
    bool waitEnd;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
        {
            var point = pointName.Length == 0 ? gameObject : FindNamed(GameUtils.ParseValue(who, pointName));
            if (point != null)
                who.LookAt(point.Position, true);
        }
        // The wait begins even if nobody was turned, and the first OnUpdate ends it without asking
        // how far the turn has got.
        if (waitEnd)
            Wait();
    }

    protected override void OnUpdate()
    {
        if (IsWaiting)
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("pointName", ref pointName, always: true);
        keys.Flag("waitEnd", ref waitEnd);
    }
}
